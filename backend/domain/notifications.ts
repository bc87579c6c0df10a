import { type Notification } from '@/core/api/records/notification';
import { type NotificationRecord } from '@backend/records/messages';
import { recordOf, type State } from '@backend/state';

import { membersWith, type Right } from './rights';

/** What a notification says at least. */
type News = Pick<Notification, 'notification_type' | 'title' | 'body'> & Partial<NotificationRecord>;

export function notify(state: State, loginId: string, news: News) {
  const notification: NotificationRecord = {
    id: state.newId(),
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

/** Tells the player's own login, or those that act for the player. */
export const tellPlayer = (state: State, playerId: string, news: News) => tellPlayers(state, [playerId], news);

/** The same of several players. Who acts for more than one of them reads it once. */
export function tellPlayers(state: State, playerIds: string[], news: News) {
  const readers = new Map<string, string>();
  for (const player_id of playerIds) {
    const { login_id, guardian_ids } = recordOf(state.players, player_id);
    for (const id of login_id ? [login_id] : guardian_ids) {
      if (!readers.has(id)) readers.set(id, player_id);
    }
  }
  for (const [id, player_id] of readers) notify(state, id, { player_id, ...news });
}

/** Tells those of an academy's staff who have one of these rights. */
export function tellStaff(state: State, academyId: string, rights: Right[], news: News) {
  for (const { user_id } of membersWith(state, academyId, rights)) {
    if (user_id) notify(state, user_id, { academy_id: academyId, ...news });
  }
}
