/** On a phone, the stack moves its screens by itself. */
export const blendInto = (change: () => void) => change();
