import { loadBatch } from '@/academy-plans/shared/loadBatch';
import { operationsApi } from '@/core/api/operationsApi';
import { type Batch } from '@/core/api/records/batch';
import { type PageRequest } from '@/core/data/usePagedList';

import { rosterItemToPlayer, type RosterPlayer } from './rosterPlayers';

/** A batch, and who is in it by now. */
export type Roster = { batch: Batch; members: RosterPlayer[] };

export async function loadMembers(academyId: string, batch: Batch, accessToken: string) {
  const members = await operationsApi.listBatchRoster(academyId, batch.id, accessToken);
  return members.map((member) => rosterItemToPlayer(member, batch));
}

/** A batch with its members, or neither: whoever saves a roster sends all of it. */
export async function loadRoster(academyId: string, batchId: string, accessToken: string): Promise<Roster> {
  const batch = await loadBatch(academyId, batchId, accessToken);
  return {
    batch,
    members: batch.attendance_mode === 'assigned' ? await loadMembers(academyId, batch, accessToken) : [],
  };
}

/** Whoever has a running plan that the batch could hold. */
export const loadPlayers = (
  { page }: PageRequest,
  academyId: string,
  assignment_batch_id: string,
  accessToken: string,
  search: { q: string },
) =>
  operationsApi.listEnrollmentsPage(academyId, accessToken, {
    status: 'active',
    assignment_batch_id,
    ...search,
    page,
    page_size: 25,
  });
