import { ifFound } from '@/core/api/ifFound';

/** Removes something, however often it is called: one that is gone was removed by an earlier try, whose answer was lost. */
export const removeOnce = <Answer>(remove: () => Promise<Answer>) => ifFound(remove());
