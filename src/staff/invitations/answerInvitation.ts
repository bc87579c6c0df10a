import { authApi } from '@/core/api/authApi';
import { ApiError } from '@/core/api/client';
import { type StaffInvitation } from '@/core/api/records/staff';
import { staffApi } from '@/core/api/staffApi';

/** An answer may have arrived although nobody heard of it: the next one is refused then, which is no failure. */
const unlessIt = (has: 'accepted' | 'declined', id: string, accessToken: string) => async (failure: unknown) => {
  const isRefused = failure instanceof ApiError && failure.status === 409;
  const newest = isRefused ? await authApi.getStaffInviteDetails(id, accessToken).catch(() => undefined) : undefined;
  if (newest?.status !== has) throw failure;
  return undefined;
};

/** Answers the id of the academy that has been joined. */
export async function acceptInvitation({ invitation_id, academy_name }: StaffInvitation, accessToken: string) {
  const accepted = await authApi
    .acceptStaffInviteFromNotification(invitation_id, accessToken)
    .catch(unlessIt('accepted', invitation_id, accessToken));
  if (accepted) return accepted.academy_id;
  // The answer that got lost would have named it.
  const memberships = await staffApi.listMyAcademies(accessToken);
  return memberships.find((one) => one.academy_name === academy_name && one.staff_status === 'active')?.academy_id;
}

export const declineInvitation = ({ invitation_id }: StaffInvitation, accessToken: string) =>
  authApi
    .declineStaffInviteFromNotification(invitation_id, accessToken)
    .catch(unlessIt('declined', invitation_id, accessToken));
