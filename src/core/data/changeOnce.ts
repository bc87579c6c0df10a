import { hasDetails } from './mergeDetails';
import { unlessDone } from './unlessDone';

/** Changes a record: one that has these details by now was changed, although the answer was lost. */
export const changeOnce = <Stored extends object>(
  change: Promise<Stored>,
  details: object,
  load: () => Promise<Stored | undefined>,
) =>
  unlessDone(change, async () => {
    const stored = await load();
    return stored && hasDetails(stored, details) && stored;
  });
