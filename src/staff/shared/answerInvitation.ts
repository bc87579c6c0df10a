import { authApi } from '@/core/api/authApi';
import { notificationApi } from '@/core/api/notificationApi';
import { unlessDone } from '@/core/data/unlessDone';

const stands = async (wanted: 'accepted' | 'declined', id: string, accessToken: string) =>
  (await authApi.getStaffInviteDetails(id, accessToken)).status === wanted;

/** The id of the academy that invites, which the invitation itself doesn't tell. */
async function findAcademy(id: string, accessToken: string) {
  const { notifications } = await notificationApi.list(accessToken);
  return notifications.find(({ related_entity_id }) => related_entity_id === id)?.academy_id;
}

/** Answers the id of the academy that has been joined; none when that is all that nobody knows. */
export async function acceptInvitation(id: string, accessToken: string, knownAcademy?: string | null) {
  const { academy_id } = await unlessDone(authApi.acceptStaffInviteFromNotification(id, accessToken), async () =>
    (await stands('accepted', id, accessToken))
      ? { academy_id: knownAcademy || (await findAcademy(id, accessToken).catch(() => undefined)) }
      : undefined,
  );
  return academy_id ?? undefined;
}

export const declineInvitation = (id: string, accessToken: string) =>
  unlessDone(
    authApi.declineStaffInviteFromNotification(id, accessToken).then(() => true),
    () => stands('declined', id, accessToken),
  );
