import { type StaffMember, type StaffRole } from '@/core/api/records/staff';
import { staffApi } from '@/core/api/staffApi';
import { removeOnce } from '@/core/data/removeOnce';

/** Answers what the backend says of it, if that still knows the member. */
export const removeMember = async (academyId: string, staffId: string, accessToken: string) =>
  (await removeOnce(() => staffApi.removeStaff(academyId, staffId, accessToken)))?.message;

/** An administrator removes no other one, and takes no invitation back that made one. */
export const canRemove = (remover: StaffRole | undefined, { staff_role }: Pick<StaffMember, 'staff_role'>) =>
  remover === 'academy_owner' || (remover === 'academy_admin' && staff_role !== 'academy_admin');
