import { within } from '@/core/within';

/** In ms. */
const PATIENCE = 10_000;

/**
 * Fails only when something hasn't been done: the answer may have got lost, now or at an earlier try, or somebody else
 * have been faster. `find` looks for what it should have led to, and answers nothing where that isn't there.
 */
export async function unlessDone<Answer, Found = Answer>(
  request: Promise<Answer>,
  find: (failure: unknown) => Promise<Found | false | null | undefined>,
): Promise<Answer | Found> {
  try {
    return await request;
  } catch (failure) {
    const found = await within(PATIENCE, find(failure)).catch(() => undefined);
    if (!found) throw failure;
    return found;
  }
}
