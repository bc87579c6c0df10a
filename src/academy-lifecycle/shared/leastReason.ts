/** How many letters a grave step has to be explained with. */
export const LEAST_REASON = 10;
