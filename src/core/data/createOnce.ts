import { hasDetails } from './mergeDetails';

type Records<Details, Stored, Answer> = {
  /** All that there are of the same owner. */
  list: () => Promise<Stored[]>;
  create: (details: Details) => Promise<Answer>;
  update: (id: string, details: Details) => Promise<Answer>;
};

/**
 * Makes one record, however often it is called: one whose answer was lost is found again, and changed. Its details tell
 * it, and that it wasn't there before.
 *
 *     const [create] = useState(createOnce<NewBatch, Batch>);
 *     await create(details, { list: …, create: …, update: … });
 */
export function createOnce<Details extends object, Stored extends Details & { id: string }>() {
  let earlier: { details: Details; ids: string[] } | undefined;
  let madeId: string | undefined;

  return async <Answer>(details: Details, { list, create, update }: Records<Details, Stored, Answer>) => {
    if (!madeId) {
      const stored = await list();
      const isMade = (record: Stored) =>
        earlier && !earlier.ids.includes(record.id) && hasDetails(record, earlier.details);
      madeId = stored.find(isMade)?.id;
      earlier = { details, ids: earlier?.ids ?? stored.map(({ id }) => id) };
    }
    return madeId ? update(madeId, details) : create(details);
  };
}
