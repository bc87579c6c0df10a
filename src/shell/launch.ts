let begun: number | undefined = Date.now();

/** When the brand began to move: with the app, or just now when it shows again later. */
export const launchedAt = () => begun ?? Date.now();

/** The first screen is there. */
export const endLaunch = () => {
  begun = undefined;
};
