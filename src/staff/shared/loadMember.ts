import { ApiError } from '@/core/api/client';
import { staffApi } from '@/core/api/staffApi';

/** One of the academy's staff, whom the backend gives all together. */
export async function loadMember(academyId: string, staffId: string, accessToken: string) {
  const staff = await staffApi.listStaff(academyId, accessToken);
  const member = staff.find(({ id }) => id === staffId);
  if (!member) throw new ApiError('This staff member is no longer linked to this academy.', 404);
  return member;
}
