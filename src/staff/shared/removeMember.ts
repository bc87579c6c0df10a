import { ApiError } from '@/core/api/client';
import { staffApi } from '@/core/api/staffApi';

/** Answers what the backend says of it. One that is gone was removed by an earlier try, whose answer was lost. */
export async function removeMember(academyId: string, staffId: string, accessToken: string) {
  try {
    return (await staffApi.removeStaff(academyId, staffId, accessToken)).message;
  } catch (reason) {
    if (reason instanceof ApiError && reason.status === 404) return undefined;
    throw reason;
  }
}
