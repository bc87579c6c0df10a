import { notificationApi } from '@/core/api/notificationApi';
import { addressOf } from '@/core/navigation/address';
import { type Route } from '@/core/navigation/routes';
import { type AuthSession } from '@/core/session/authSession';
import { type PushResponse, type PushService } from '@/platform/push';
import { acceptInvitation, declineInvitation } from '@/staff/shared/answerInvitation';

import { destinationFor, INBOX } from './destinations';
import { hasHandledNotificationResponse, rememberHandledNotificationResponse } from './handledResponses';
import { inTime } from './inTime';

/** Invitations to an academy's staff can be answered from the notification itself. */
export const STAFF_INVITE_NOTIFICATION_CATEGORY = 'staffinvite';
export const STAFF_INVITE_ACCEPT_ACTION = 'acceptstaffinvite';
export const STAFF_INVITE_DECLINE_ACTION = 'declinestaffinvite';

const ignore = () => undefined;

/** What a push message carries of its notification. */
const readPushData = (data: PushResponse['data']) => {
  const text = (name: string) => (typeof data[name] === 'string' && data[name]) || null;
  return {
    notificationId: text('notificationId'),
    subject: {
      notification_type: text('notificationType') ?? '',
      action_url: text('url'),
      academy_id: text('academyId'),
      related_entity_type: text('relatedEntityType'),
      related_entity_id: text('relatedEntityId'),
    },
  };
};

/** A press on the notification and one on each of its buttons are different responses. */
export function getNotificationResponseKey({ actionId, requestId, data }: PushResponse) {
  const id = readPushData(data).notificationId ?? requestId;
  return id ? `${id}:${actionId}` : undefined;
}

/** Whether the notification that was pressed is one of this login: the backend lets nobody else read it. */
export async function isAddressedTo({ data }: PushResponse, { accessToken }: AuthSession) {
  const { notificationId } = readPushData(data);
  return Boolean(notificationId && (await inTime(notificationApi.markRead(notificationId, accessToken))));
}

const running = new Map<string, Promise<Route | undefined>>();

/**
 * Does what the user has asked for by a press on a notification, and answers the screen to open; none when that was done
 * before. Whoever hands in a response that is being handled shares the answer.
 */
export function consumeNotificationResponse(response: PushResponse, push: PushService, session: AuthSession) {
  const key = getNotificationResponseKey(response);
  if (!key) return handle(response, push, session);
  const shared = running.get(key);
  if (shared) return shared;
  const handling = handle(response, push, session, key).finally(() => running.delete(key));
  running.set(key, handling);
  return handling;
}

async function handle({ actionId, data }: PushResponse, push: PushService, session: AuthSession, key?: string) {
  await push.clearHeldResponse().catch(ignore);
  if (key) {
    if (await hasHandledNotificationResponse(key).catch(ignore)) return undefined;
    // Before anything is done: should the app end meanwhile, it isn't done twice.
    await rememberHandledNotificationResponse(key).catch(ignore);
  }

  const { notificationId, subject } = readPushData(data);
  const markRead = async () =>
    notificationId ? inTime(notificationApi.markRead(notificationId, session.accessToken)) : undefined;

  const invitationId = subject.related_entity_type === 'staff_invitation' && subject.related_entity_id;
  if (invitationId && [STAFF_INVITE_ACCEPT_ACTION, STAFF_INVITE_DECLINE_ACTION].includes(actionId)) {
    const isAccepted = actionId === STAFF_INVITE_ACCEPT_ACTION;
    const answer = isAccepted ? accept : decline;
    try {
      const route = await answer(invitationId, session.accessToken, subject.academy_id);
      await markRead();
      return route;
    } catch {
      // It still asks for an answer.
      return addressOf({ pathname: INBOX, params: { staffInviteResponseError: '1' } });
    }
  }

  const destination = destinationFor(subject, session);
  if (subject.notification_type && destination !== INBOX) {
    void markRead();
    return destination;
  }
  // The backend's copy says more than the message, and may lead further.
  const notification = await markRead();
  return notification ? destinationFor(notification, session) : destination;
}

const accepted = new Set<string>();

/** Whether an invitation to this academy has just been accepted. Anybody can write an address that says so. */
export const takeAcceptedAcademy = (academyId: string) => accepted.delete(academyId);

function entranceTo(academyId: string) {
  accepted.add(academyId);
  return addressOf({ pathname: INBOX, params: { acceptedStaffAcademyId: academyId } });
}

const accept = async (invitationId: string, accessToken: string, academyId: string | null) =>
  entranceTo((await acceptInvitation(invitationId, accessToken, academyId)) ?? '');

async function decline(invitationId: string, accessToken: string) {
  await declineInvitation(invitationId, accessToken);
  return addressOf({ pathname: INBOX, params: { staffInviteDeclined: '1' } });
}
