import { within } from '@/core/within';

/**
 * Fails only when something hasn't been done: its answer may have got lost on the way. `find` looks for what it should
 * have led to.
 */
export async function unlessDone<Result>(answer: Promise<Result>, find: () => Promise<Result | undefined>) {
  try {
    return await answer;
  } catch (failure) {
    const result = await within(5000, find()).catch(() => undefined);
    if (result === undefined) throw failure;
    return result;
  }
}
