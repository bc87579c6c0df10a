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
  /** By each try: the first may arrive last. */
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
      known = stored
        .filter(({ id }) => !before.includes(id))
        .flatMap((record) => tries.filter((sent) => isMade(record, sent)).map((sent) => ({ record, sent })))
        .at(-1);
      return known;
    };
    const made = await findMade();
    if (made) return change(made.record, made.sent);
    tries.push(entered);
    return unlessDone(create(), async () => (await findMade())?.record);
  };
}
