/** A browser counts the clicks that follow each other at one place. */
export const isSecondPress = () => ((globalThis.event as UIEvent | undefined)?.detail ?? 0) > 1;

export const rememberPress = () => {};
