import { ApiError } from '@/core/api/client';

/** Removes something, however often it is called: one that is gone was removed by an earlier try, whose answer was lost. */
export async function removeOnce<Answer>(remove: () => Promise<Answer>) {
  try {
    return await remove();
  } catch (reason) {
    if (reason instanceof ApiError && reason.status === 404) return undefined;
    throw reason;
  }
}
