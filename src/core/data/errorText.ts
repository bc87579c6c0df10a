import { ApiError } from '@/core/api/client';

/** The sentence that a screen shows: the backend's own, else `otherwise`. */
export const errorText = (error: unknown, otherwise: string) => (error instanceof ApiError ? error.message : otherwise);
