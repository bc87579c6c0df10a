/** Browsers have `crypto.randomUUID` only for pages on https or on the machine itself. */
export const randomId = () => crypto.getRandomValues(new Uint32Array(4)).join('-');
