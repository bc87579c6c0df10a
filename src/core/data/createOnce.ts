import { isUncertain } from '@/core/api/isUncertain';

import { unlessDone } from './unlessDone';

type Records<Entered, Stored, Answer> = {
  /** All that there are of the same owner. */
  list: () => Promise<Stored[]>;
  /** Whether a record that is new since the first try is what was sent. A colleague may have changed it meanwhile. */
  isMade: (record: Stored, sent: Entered) => boolean;
  create: () => Promise<Answer>;
  /** For one that an earlier try has made: sends what the user has changed since. */
  change: (made: Stored, sent: Entered) => Promise<Answer>;
};

/**
 * Makes one record, however often it is called: one whose answer was lost is found at once, or by the next try, which
 * changes it.
 *
 *     const [create] = useState(createOnce<BatchForm, Batch>);
 *     await create(form, { list: …, isMade: …, create: …, change: … });
 */
export function createOnce<Entered, Stored extends { id: string }>() {
  /** By each try that may have arrived. The first may do so last. */
  const tries: Entered[] = [];
  let idsBefore: string[] | undefined;
  let known: { record: Stored; sent: Entered } | undefined;

  return async <Answer>(
    entered: Entered,
    { list, isMade, create, change }: Records<Entered, Stored, Answer>,
  ): Promise<Answer | Stored> => {
    const findMade = async () => {
      const stored = await list();
      const before = (idsBefore ??= stored.map(({ id }) => id));
      const held = stored.find(({ id }) => id === known?.record.id);
      if (known && held) return { ...known, record: held };
      // Of alike tries the first: what has been entered since may be missing.
      [known] = tries.flatMap((sent) =>
        stored
          .filter((record) => !before.includes(record.id) && isMade(record, sent))
          .map((record) => ({ record, sent })),
      );
      return known;
    };
    const made = await findMade();
    if (made) return change(made.record, made.sent);
    tries.push(entered);
    const attempt = create().catch((failure: unknown) => {
      if (!isUncertain(failure)) tries.pop();
      throw failure;
    });
    const answer = await unlessDone(attempt, async () => (await findMade())?.record);
    // An earlier try may have made it, without what has been entered since.
    return known && known.sent !== entered ? change(known.record, known.sent) : answer;
  };
}
