/*
 * Answers a login's notifications page by page and marks them as read. Both ways out go through
 * withStatus, which looks up how the related record stands at that moment, so a status is not
 * stored with the notification. Paging rests on placeOf, a text that serves both as the sort key
 * and as the cursor.
 */
import { type Notification, type NotificationPage, type RelatedEntityType } from '@/core/api/records/notification';
import { type Login } from '@backend/records/logins';
import { type NotificationRecord } from '@backend/records/messages';
import { Refusal } from '@backend/refusal';
import { type State } from '@backend/state';

import { invitationStatus as ownershipStatus } from './ownershipStatus';
import { invitationStatus } from './staffInvitations';

type Asked = { unread_only: boolean; page_size: number; cursor?: string };

/** The newest first. The cursor names the last one that was answered, so that new ones don't shift the pages. */
export function notificationPage(
  state: State,
  login: Login,
  { unread_only, page_size, cursor }: Asked,
): NotificationPage {
  const own = state.notifications.filter(({ login_id }) => login_id === login.id);
  // The cursor is compared, not looked up, so paging goes on even if that notification has been
  // read since and unread_only now hides it. The strict comparison keeps it from coming twice.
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

/**
 * The id settles the order of notifications made at the same instant; without it, a page that ends
 * between them would skip some.
 */
const placeOf = ({ created_at, id }: NotificationRecord) => `${created_at} ${id}`;

export function markRead(state: State, login: Login, notificationId: string) {
  // Somebody else's notification gets the same 404 as one that doesn't exist.
  const notification = state.notifications.find(({ id, login_id }) => id === notificationId && login_id === login.id);
  if (!notification) throw new Refusal(404, 'This notification is no longer available.');
  // Reading it again keeps the first time.
  notification.read_at ??= state.clock.instant();
  return withStatus(state, notification);
}

export function markAllRead(state: State, login: Login) {
  for (const { id, login_id } of state.notifications) if (login_id === login.id) markRead(state, login, id);
}

/** The status of what notifications are about. */
const subjects: Partial<Record<RelatedEntityType, (state: State, id: string) => string | undefined>> = {
  academy_ownership_transfer: (state, id) => {
    const invitation = state.ownershipInvitations.find((record) => record.id === id);
    return invitation && ownershipStatus(state, invitation);
  },
  staff_invitation: (state, id) => {
    const invitation = state.staffInvitations.find((record) => record.id === id);
    return invitation && invitationStatus(state, invitation);
  },
  // Participants are stored inside their entries, so all entries are searched.
  tournament_entry_invitation: (state, id) =>
    state.tournamentEntries.flatMap(({ participants }) => participants).find((record) => record.id === id)?.status,
};

/** As the record that it is about stands now. */
function withStatus(state: State, { login_id: _login, ...notification }: NotificationRecord): Notification {
  const { related_entity_type: type, related_entity_id: id } = notification;
  // A type without a lookup, a missing id and a record that is gone all end as null.
  const find = type && subjects[type];
  return { ...notification, related_entity_status: (id && find?.(state, id)) || null };
}
