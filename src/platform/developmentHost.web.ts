/**
 * Host and port of the shown page; undefined where there is no `location`.
 */
export const developmentHost: string | undefined = globalThis.location?.host;
