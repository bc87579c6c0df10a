import { hasDetails } from './mergeDetails';
import { unlessDone } from './unlessDone';

type Records<Details, Stored, Answer> = {
  /** All that there are of the same owner. */
  list: () => Promise<Stored[]>;
  create: (details: Details) => Promise<Answer>;
  update: (id: string, details: Details) => Promise<Answer>;
};

/**
 * Makes one record, however often it is called: one whose answer was lost is found at once, or by the next try, which
 * changes it. Its details tell it, and that it wasn't there before.
 *
 *     const [create] = useState(createOnce<NewBatch, Batch>);
 *     await create(details, { list: …, create: …, update: … });
 */
export function createOnce<Details extends object, Stored extends Details & { id: string }>() {
  /** By each try: the first may arrive last. */
  const sent: Details[] = [];
  let idsBefore: string[] | undefined;
  let madeId: string | undefined;

  return async <Answer>(details: Details, { list, create, update }: Records<Details, Stored, Answer>) => {
    const findMade = async () => {
      const stored = await list();
      const before = (idsBefore ??= stored.map(({ id }) => id));
      const made = stored.find((record) => !before.includes(record.id) && sent.some((one) => hasDetails(record, one)));
      madeId = made?.id;
      return made;
    };
    if (!madeId) await findMade();
    if (madeId) return update(madeId, details);
    sent.push(details);
    return unlessDone(create(details), findMade);
  };
}
