/** A phone presses everything by itself, whatever keyboard is tied to it. */
export const listenForKeyPresses = () => undefined;
