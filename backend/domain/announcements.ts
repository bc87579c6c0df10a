import { type Announcement, type PlatformAnnouncement } from '@/core/api/records/announcement';
import { recordOf, type State } from '@backend/state';
import { contains } from '@backend/texts';

import { type Login } from './logins';
import { playersOf } from './players';

export type AnnouncementRecord = Omit<Announcement, 'academy_name'>;

export type BannerRecord = PlatformAnnouncement & { placement: string; audience: string };

/** What the academies of a login's players tell them, the newest first. */
export function announcementsFor(state: State, login: Login, { isForHome = false, q = '' } = {}): Announcement[] {
  const players = new Set(playersOf(state, login).map(({ id }) => id));
  const enrollments = state.enrollments.filter(
    ({ player_id, status }) => players.has(player_id) && status === 'active',
  );
  const now = state.clock.now();
  const aMonthAgo = state.clock.instant({ days: 30 });

  const reaches = ({ academy_id, audience_type, batch_id }: AnnouncementRecord) =>
    audience_type !== 'staff' &&
    enrollments.some(
      (enrollment) =>
        enrollment.academy_id === academy_id &&
        (audience_type !== 'batch_players' || enrollment.assigned_batch_id === batch_id),
    );
  const isCurrent = ({ published_at, expires_at }: AnnouncementRecord) =>
    published_at !== null && Date.parse(published_at) <= now && (expires_at === null || Date.parse(expires_at) > now);
  const isFresh = ({ priority, published_at }: AnnouncementRecord) =>
    priority !== 'normal' || (published_at ?? '') >= aMonthAgo;

  return state.announcements
    .filter((announcement) => reaches(announcement) && isCurrent(announcement))
    .filter((announcement) => !isForHome || isFresh(announcement))
    .filter(({ title, body }) => contains(title, q) || contains(body, q))
    .toSorted((a, b) => Date.parse(b.published_at ?? '') - Date.parse(a.published_at ?? ''))
    .map((announcement) => ({
      ...announcement,
      academy_name: recordOf(state.academies, announcement.academy_id).name,
    }));
}
