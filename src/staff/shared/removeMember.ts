import { staffApi } from '@/core/api/staffApi';
import { removeOnce } from '@/core/data/removeOnce';

/** Answers what the backend says of it, if that still knows the member. */
export const removeMember = async (academyId: string, staffId: string, accessToken: string) =>
  (await removeOnce(() => staffApi.removeStaff(academyId, staffId, accessToken)))?.message;
