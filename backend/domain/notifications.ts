import { randomUUID } from 'node:crypto';

import { type Notification, type NotificationPage } from '@/core/api/records/notification';
import { Refusal } from '@backend/refusal';
import { type State } from '@backend/state';

import { type Login } from './logins';

export type NotificationRecord = Omit<Notification, 'related_entity_status'> & { login_id: string };

/** What a notification says at least. */
type News = Pick<Notification, 'notification_type' | 'title' | 'body'> & Partial<NotificationRecord>;

export function notify(state: State, loginId: string, news: News) {
  const notification: NotificationRecord = {
    id: randomUUID(),
    login_id: loginId,
    created_at: state.clock.instant(),
    read_at: null,
    related_entity_type: null,
    related_entity_id: null,
    action_url: null,
    academy_id: null,
    enrollment_id: null,
    player_id: null,
    ...news,
  };
  state.notifications.push(notification);
  return notification;
}

type Asked = { unread_only: boolean; page_size: number; cursor?: string };

/** The newest first. The cursor names the last one that was answered, so that new ones don't shift the pages. */
export function notificationPage(
  state: State,
  login: Login,
  { unread_only, page_size, cursor }: Asked,
): NotificationPage {
  const own = state.notifications.filter(({ login_id }) => login_id === login.id);
  const rest = own
    .filter(({ read_at }) => !unread_only || read_at === null)
    .toSorted((a, b) => (placeOf(a) < placeOf(b) ? 1 : -1))
    .filter((notification) => !cursor || placeOf(notification) < cursor);
  const page = rest.slice(0, page_size);
  const last = page.at(-1);
  const has_more = rest.length > page.length;
  return {
    notifications: page.map((notification) => withStatus(state, notification)),
    unread_count: own.filter(({ read_at }) => read_at === null).length,
    next_cursor: has_more && last ? placeOf(last) : null,
    has_more,
  };
}

const placeOf = ({ created_at, id }: NotificationRecord) => `${created_at} ${id}`;

export function markRead(state: State, login: Login, notificationId: string) {
  const notification = state.notifications.find(({ id, login_id }) => id === notificationId && login_id === login.id);
  if (!notification) throw new Refusal(404, 'This notification is no longer available.');
  notification.read_at ??= state.clock.instant();
  return withStatus(state, notification);
}

export function markAllRead(state: State, login: Login) {
  for (const { id, login_id } of state.notifications) if (login_id === login.id) markRead(state, login, id);
}

/** As the record that it is about stands now. */
function withStatus(state: State, { login_id: _login, ...notification }: NotificationRecord): Notification {
  const { related_entity_type: type, related_entity_id: id } = notification;
  const invitations = state.tournamentEntries.flatMap(({ participants }) => participants);
  const records: { id: string; status: string }[] =
    type === 'staff_invitation' ? state.staffInvitations : type === 'tournament_entry_invitation' ? invitations : [];
  return { ...notification, related_entity_status: records.find((record) => record.id === id)?.status ?? null };
}
