import { ApiError } from '@/core/api/client';
import { ifFound } from '@/core/api/ifFound';
import { type StaffMember } from '@/core/api/records/staff';
import { staffApi } from '@/core/api/staffApi';

/** One of the academy's staff, whom the backend gives all together. */
export async function loadMember(academyId: string, staffId: string, accessToken: string) {
  const staff = await staffApi.listStaff(academyId, accessToken);
  const member = staff.find(({ id }) => id === staffId);
  if (!member) throw new ApiError('This staff member is no longer linked to this academy.', 404);
  return member;
}

/** Whether somebody has accepted the invitation that is still shown. To withdraw it would cost them their place. */
export async function hasJoined(academyId: string, { id, status }: StaffMember, accessToken: string) {
  if (status !== 'pending') return false;
  const newest = await ifFound(loadMember(academyId, id, accessToken));
  return newest?.status === 'active';
}
