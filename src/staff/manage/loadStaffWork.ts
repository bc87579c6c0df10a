import { operationsApi } from '@/core/api/operationsApi';
import { textOrNull } from '@/core/format';
import { loadMember } from '@/staff/shared/loadMember';

export type StaffWork = Awaited<ReturnType<typeof loadStaffWork>>;

/** A member, and the active batches that there are to coach. */
export async function loadStaffWork(academyId: string, staffId: string, accessToken: string) {
  const [member, batches] = await Promise.all([
    loadMember(academyId, staffId, accessToken),
    operationsApi.listBatches(academyId, accessToken),
  ]);
  const full_name = textOrNull(member.full_name) ?? 'Staff Member';
  return { member: { ...member, full_name }, batches: batches.filter(({ is_active }) => is_active) };
}
