import { isSame } from './mergeDetails';

type Records<Details, Stored> = {
  list: (academyId: string, accessToken: string) => Promise<Stored[]>;
  create: (academyId: string, details: Details, accessToken: string) => Promise<Stored>;
  update: (academyId: string, id: string, details: Details, accessToken: string) => Promise<Stored>;
};

/**
 * Makes one record of an academy, however often it is called: one whose answer was lost is found again, and changed. Its
 * details tell it, and that it wasn't there before.
 */
export function createOnce<Details extends object, Stored extends Details & { id: string }>({
  list,
  create,
  update,
}: Records<Details, Stored>) {
  let earlier: { details: Details; ids: string[] } | undefined;
  let madeId: string | undefined;

  return async (academyId: string, details: Details, accessToken: string) => {
    if (!madeId) {
      const stored = await list(academyId, accessToken);
      const isMade = (record: Stored) =>
        earlier && !earlier.ids.includes(record.id) && isSame({ ...record, ...earlier.details }, record);
      madeId = stored.find(isMade)?.id;
      earlier = { details, ids: earlier?.ids ?? stored.map(({ id }) => id) };
    }
    return madeId ? update(academyId, madeId, details, accessToken) : create(academyId, details, accessToken);
  };
}
