import { ApiError } from './client';

/** The sentence that a screen shows: the backend's own, else `otherwise`. */
export const errorText = (error: unknown, otherwise: string) => (error instanceof ApiError ? error.message : otherwise);

/** Of a failure on the phone itself, whose own message is meant for the user. Android names the failed function before it. */
export const phoneErrorText = (error: unknown, otherwise: string) =>
  (error instanceof Error && error.message.split('Caused by: ').at(-1)) || otherwise;
