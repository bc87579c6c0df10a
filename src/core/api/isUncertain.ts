import { ApiError } from './client';

/** Whether nobody knows if the request that failed has arrived. */
export const isUncertain = (failure: unknown) =>
  failure instanceof ApiError && (failure.status < 400 || failure.status >= 500);
