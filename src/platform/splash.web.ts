/** A browser shows no picture before the app. */
export const holdSplash = () => undefined;
export const releaseSplash = () => undefined;
