import { type Announcement, type PlatformAnnouncement } from '@/core/api/records/announcement';
import { recordOf, type State } from '@backend/state';
import { contains } from '@backend/texts';

import { type EnrollmentRecord, statusOf } from './enrollments';
import { type Login } from './logins';
import { tellPlayer } from './notifications';
import { playersOf } from './players';

export type AnnouncementRecord = Omit<Announcement, 'academy_name'>;

export type BannerRecord = PlatformAnnouncement & { placement: string; audience: string };

const reaches = ({ academy_id, audience_type, batch_id }: AnnouncementRecord, enrollment: EnrollmentRecord) =>
  enrollment.academy_id === academy_id &&
  audience_type !== 'staff' &&
  (audience_type !== 'batch_players' || enrollment.assigned_batch_id === batch_id);

/** Publishes it, and tells the players whom it reaches. */
export function announce(state: State, announcement: AnnouncementRecord) {
  state.announcements.push(announcement);
  const reached = state.enrollments.filter(
    (enrollment) => reaches(announcement, enrollment) && statusOf(state, enrollment) === 'active',
  );
  for (const playerId of new Set(reached.map(({ player_id }) => player_id))) {
    tellPlayer(state, playerId, {
      notification_type: 'announcement',
      title: announcement.title,
      body: announcement.body,
      academy_id: announcement.academy_id,
      action_url: `/announcement/${announcement.id}`,
    });
  }
}

/** What the academies of a login's players tell them, the newest first. */
export function announcementsFor(state: State, login: Login, { isForHome = false, q = '' } = {}): Announcement[] {
  const players = new Set(playersOf(state, login).map(({ id }) => id));
  const enrollments = state.enrollments.filter(
    (enrollment) => players.has(enrollment.player_id) && statusOf(state, enrollment) === 'active',
  );
  const now = state.clock.now();
  const aMonthAgo = state.clock.instant({ days: 30 });

  const isCurrent = ({ published_at, expires_at }: AnnouncementRecord) =>
    published_at !== null && Date.parse(published_at) <= now && (expires_at === null || Date.parse(expires_at) > now);
  const isFresh = ({ priority, published_at }: AnnouncementRecord) =>
    priority !== 'normal' || (published_at ?? '') >= aMonthAgo;

  return state.announcements
    .filter((announcement) => isCurrent(announcement) && enrollments.some((one) => reaches(announcement, one)))
    .filter((announcement) => !isForHome || isFresh(announcement))
    .filter(({ title, body }) => contains(title, q) || contains(body, q))
    .toSorted((a, b) => Date.parse(b.published_at ?? '') - Date.parse(a.published_at ?? ''))
    .map((announcement) => ({
      ...announcement,
      academy_name: recordOf(state.academies, announcement.academy_id).name,
    }));
}
