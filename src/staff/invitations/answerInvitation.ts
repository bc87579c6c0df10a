import { authApi } from '@/core/api/authApi';
import { ApiError } from '@/core/api/client';
import { notificationApi } from '@/core/api/notificationApi';

/** An answer may have arrived although nobody heard of it: the next one is refused then, which is no failure. */
const unlessIt = (has: 'accepted' | 'declined', id: string, accessToken: string) => async (failure: unknown) => {
  const isRefused = failure instanceof ApiError && failure.status === 409;
  const newest = isRefused ? await authApi.getStaffInviteDetails(id, accessToken).catch(() => undefined) : undefined;
  if (newest?.status !== has) throw failure;
  return undefined;
};

/** Answers the id of the academy that has been joined. Once that answer is lost, only the notification still knows it. */
export async function acceptInvitation(id: string, accessToken: string) {
  const accepted = await authApi
    .acceptStaffInviteFromNotification(id, accessToken)
    .catch(unlessIt('accepted', id, accessToken));
  if (accepted) return accepted.academy_id;
  const { notifications } = await notificationApi.list(accessToken);
  return notifications.find(({ related_entity_id }) => related_entity_id === id)?.academy_id;
}

export const declineInvitation = (id: string, accessToken: string) =>
  authApi.declineStaffInviteFromNotification(id, accessToken).catch(unlessIt('declined', id, accessToken));
