import { ApiError } from './client';

/** Whether nobody knows if the request that failed has arrived. */
export const isUncertain = (failure: unknown) =>
  failure instanceof ApiError && (failure.status === 0 || failure.status >= 500);
