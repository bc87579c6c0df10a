/*
 * Updates a batch through changeOnce, which also gets the changes and a way to load the batch
 * again; that loading throws a 404 when the academy's list doesn't have it.
 */
import { operationsApi } from '@/core/api/operationsApi';
import { type BatchChanges } from '@/core/api/records/batch';
import { changeOnce } from '@/core/data/changeOnce';

import { loadBatch } from './loadBatch';

export const changeBatch = (academyId: string, batchId: string, changes: BatchChanges, accessToken: string) =>
  changeOnce(operationsApi.updateBatch(academyId, batchId, changes, accessToken), changes, () =>
    loadBatch(academyId, batchId, accessToken),
  );
