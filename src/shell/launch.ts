let begun: number | undefined = Date.now();

/** When the app began to show its brand, as long as it is about to show its first screen. */
export const launchedAt = () => begun;

export const endLaunch = () => {
  begun = undefined;
};
