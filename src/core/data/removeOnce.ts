import { ifFound } from '@/core/api/ifFound';

import { unlessDone } from './unlessDone';

/** Removes something, however often it is called: what is gone was removed by a try whose answer was lost. */
export async function removeOnce<Answer>(remove: () => Promise<Answer>) {
  const attempt = async () => ({ answer: await ifFound(remove()) });
  return (await unlessDone(attempt(), attempt)).answer;
}
