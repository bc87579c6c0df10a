import { operationsApi } from '@/core/api/operationsApi';
import { type Batch, type NewBatch } from '@/core/api/records/batch';

/** Makes one batch, however often it is called: one whose answer was lost is found again, and changed. */
export function createBatchCreation() {
  let sent: NewBatch | undefined;
  let id: string | undefined;
  const isSent = (batch: Batch) =>
    Object.entries(sent!).every(([key, value]) => batch[key as keyof NewBatch] === value);

  return async (academyId: string, body: NewBatch, accessToken: string) => {
    if (sent && !id) id = (await operationsApi.listBatches(academyId, accessToken)).findLast(isSent)?.id;
    if (id) return operationsApi.updateBatch(academyId, id, body, accessToken);
    sent = body;
    return operationsApi.createBatch(academyId, body, accessToken);
  };
}
