import { ApiError } from '@/core/api/client';
import { operationsApi } from '@/core/api/operationsApi';

/** One of the academy's, which the backend gives all together. */
export async function loadBatch(academyId: string, batchId: string, accessToken: string) {
  const batches = await operationsApi.listBatches(academyId, accessToken);
  const batch = batches.find(({ id }) => id === batchId);
  if (!batch) throw new ApiError('Batch not found.', 404);
  return batch;
}
