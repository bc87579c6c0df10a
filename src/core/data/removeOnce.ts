import { ifFound } from '@/core/api/ifFound';
import { isUncertain } from '@/core/api/isUncertain';

import { unlessDone } from './unlessDone';

/**
 * Removes something, however often it is called: what is gone was removed by a try whose answer was lost. After such a
 * one it tries again at once.
 */
export async function removeOnce<Answer>(remove: () => Promise<Answer>) {
  const attempt = async () => ({ answer: await ifFound(remove()) });
  const { answer } = await unlessDone(attempt(), async (failure) => (isUncertain(failure) ? attempt() : undefined));
  return answer;
}
