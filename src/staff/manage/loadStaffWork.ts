import { operationsApi } from '@/core/api/operationsApi';
import { loadMember } from '@/staff/shared/loadMember';

/** A member, and the batches that there are to coach. */
export async function loadStaffWork(academyId: string, staffId: string, accessToken: string) {
  const [member, batches] = await Promise.all([
    loadMember(academyId, staffId, accessToken),
    operationsApi.listBatches(academyId, accessToken),
  ]);
  return { member, batches: batches.filter(({ is_active }) => is_active) };
}
