import { type Announcement, type AnnouncementDraft } from '@/core/api/records/announcement';
import { type Login } from '@backend/records/logins';
import { type AnnouncementRecord } from '@backend/records/messages';
import { type Player } from '@backend/records/players';
import { type EnrollmentRecord } from '@backend/records/training';
import { Refusal } from '@backend/refusal';
import { itemsWith, recordOf, type State } from '@backend/state';
import { contains } from '@backend/texts';

import { belongsTo } from './attendanceRosters';
import { statusOf } from './enrollments';
import { notify } from './notifications';
import { membersWith, memberWith } from './rights';

/** Whether it is for those who train with this plan. */
function reaches(state: State, announcement: AnnouncementRecord, enrollment: EnrollmentRecord) {
  const { academy_id, audience_type, batch_id, branch_id } = announcement;
  if (enrollment.academy_id !== academy_id || statusOf(state, enrollment) !== 'active') return false;
  if (audience_type === 'all_players') return true;
  return state.batches.some(
    (batch) =>
      (audience_type === 'batch_players' ? batch.id === batch_id : batch.branch_id === branch_id) &&
      belongsTo(state, batch, enrollment),
  );
}

const loginsOf = ({ login_id, guardian_ids }: Player) => (login_id ? [login_id] : guardian_ids);

/** The logins that it is for, each once: the staff, or the players and whoever acts for them. */
function readersOf(state: State, announcement: AnnouncementRecord) {
  const readers =
    announcement.audience_type === 'staff'
      ? membersWith(state, announcement.academy_id, []).map(({ user_id }) => user_id)
      : state.enrollments
          .filter((enrollment) => reaches(state, announcement, enrollment))
          .map(({ player_id }) => recordOf(state.players, player_id))
          .flatMap(loginsOf);
  return new Set(readers.filter((id) => id !== null));
}

function publish(state: State, announcement: AnnouncementRecord) {
  announcement.published_at = state.clock.instant();
  for (const reader of readersOf(state, announcement)) {
    notify(state, reader, {
      notification_type: 'announcement',
      title: announcement.title,
      body: announcement.body,
      academy_id: announcement.academy_id,
      action_url: `/announcement/${announcement.id}`,
    });
  }
}

/** Writes an announcement of an academy, or a draft of one. */
export function createAnnouncement(state: State, academyId: string, draft: AnnouncementDraft) {
  const announcement: AnnouncementRecord = {
    id: state.newId(),
    academy_id: academyId,
    branch_id: null,
    published_at: null,
    ...contentOf(state, draft),
  };
  state.announcements.push(announcement);
  if (draft.status === 'published') publish(state, announcement);
  return withAcademy(state, announcement);
}

/** Nobody's message changes once it has been read. */
export function updateAnnouncement(state: State, announcementId: string, draft: AnnouncementDraft) {
  const announcement = recordOf(state.announcements, announcementId);
  if (announcement.published_at) throw new Refusal(409, 'Published announcements cannot be edited.');
  Object.assign(announcement, contentOf(state, draft));
  if (draft.status === 'published') publish(state, announcement);
  return withAcademy(state, announcement);
}

function contentOf(state: State, { status, ...content }: AnnouncementDraft) {
  const batch_id = content.audience_type === 'batch_players' ? content.batch_id : null;
  if (status === 'published' && Date.parse(content.expires_at) <= state.clock.now()) {
    throw new Refusal(422, 'Expiry must be a future date.');
  }
  return { ...content, batch_id };
}

const withAcademy = (state: State, announcement: AnnouncementRecord): Announcement => ({
  ...announcement,
  academy_name: recordOf(state.academies, announcement.academy_id).name,
});

const tells = ({ title, body }: AnnouncementRecord, q: string) => contains(title, q) || contains(body, q);

const byPublication = (one: AnnouncementRecord, other: AnnouncementRecord) =>
  Date.parse(other.published_at ?? '') - Date.parse(one.published_at ?? '');

/** What academies tell a login now, the newest first. */
export function announcementsFor(state: State, login: Login, { isForHome = false, q = '' } = {}) {
  const now = state.clock.now();
  const aMonthAgo = state.clock.instant({ days: 30 });

  const isCurrent = ({ published_at, expires_at }: AnnouncementRecord) =>
    published_at !== null && (expires_at === null || Date.parse(expires_at) > now);
  const isFresh = ({ priority, published_at }: AnnouncementRecord) =>
    priority !== 'normal' || (published_at ?? '') >= aMonthAgo;

  const plans = state.players
    .filter((player) => loginsOf(player).includes(login.id))
    .flatMap(({ id }) => itemsWith(state.enrollments, 'player_id', id));
  /** As in `readersOf`, without a look at all the others. */
  const isForLogin = (announcement: AnnouncementRecord) =>
    announcement.audience_type === 'staff'
      ? membersWith(state, announcement.academy_id, []).some(({ user_id }) => user_id === login.id)
      : plans.some((enrollment) => reaches(state, announcement, enrollment));

  return state.announcements
    .filter((announcement) => isCurrent(announcement) && tells(announcement, q))
    .filter((announcement) => !isForHome || isFresh(announcement))
    .filter(isForLogin)
    .toSorted(byPublication)
    .map((announcement) => withAcademy(state, announcement));
}

/** All that an academy has written: first the drafts, which are still to be finished, then the newest. */
export function announcementsOf(state: State, academyId: string, { q = '' }) {
  const all = state.announcements.filter((one) => one.academy_id === academyId && tells(one, q)).toReversed();
  const drafts = all.filter(({ published_at }) => published_at === null);
  const published = all.filter(({ published_at }) => published_at !== null).toSorted(byPublication);
  return [...drafts, ...published].map((announcement) => withAcademy(state, announcement));
}

/** The academy's staff read whatever it has written, others what is for them. */
export function announcementFor(state: State, login: Login, announcementId: string, academyId?: string) {
  const academy = state.academies.find(({ id }) => id === academyId);
  const readable =
    academy && memberWith(state, login, academy, [])
      ? announcementsOf(state, academy.id, {})
      : announcementsFor(state, login);
  const announcement = readable.find(
    ({ id, academy_id }) => id === announcementId && academy_id === (academyId ?? academy_id),
  );
  if (!announcement) throw new Refusal(404, 'This announcement is no longer available.');
  return announcement;
}
