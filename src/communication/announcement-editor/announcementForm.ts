/*
 * Holds the editor's form and turns it into what the API takes, and back. `announcementFormOf`
 * fills it from a stored announcement, and `complaintAbout` has to find nothing before
 * `toAnnouncement` builds the request. `asStored` gives a form the shape in which it would come
 * back, so that `newsIn` can compare versions field by field.
 */
import { type Announcement, type AnnouncementDraft } from '@/core/api/records/announcement';
import { endOfDay, futureIso, parseIsoDate, toIsoDate, todayIso } from '@/core/calendar';

export type AnnouncementForm = Pick<Announcement, 'category' | 'priority'> & {
  title: string;
  message: string;
  audience: Announcement['audience_type'];
  /** Empty until the academy's batches are known, and then the first of them. */
  batchId: string;
  /** "YYYY-MM-DD", or nothing while it is being typed. */
  archiveDate: string;
};

export const newAnnouncementForm = (): AnnouncementForm => ({
  category: 'general',
  priority: 'normal',
  title: '',
  message: '',
  audience: 'all_players',
  batchId: '',
  archiveDate: futureIso(7),
});

/**
 * A draft without a batch gets an empty id, and one without an expiry gets the same seven days as
 * a new form.
 */
export const announcementFormOf = (draft: Announcement): AnnouncementForm => ({
  category: draft.category,
  priority: draft.priority,
  title: draft.title,
  message: draft.body,
  audience: draft.audience_type,
  batchId: draft.batch_id ?? '',
  archiveDate: draft.expires_at ? toIsoDate(new Date(draft.expires_at)) : futureIso(7),
});

/** As it comes back once it is stored. */
export const asStored = (form: AnnouncementForm): AnnouncementForm => ({
  ...form,
  title: form.title.trim(),
  message: form.message.trim(),
  batchId: form.audience === 'batch_players' ? form.batchId : '',
});

/**
 * Needs a readable `archiveDate`: the `!` only satisfies the type checker. For other audiences
 * `batch_id` is left out altogether, not sent empty.
 */
export function toAnnouncement(form: AnnouncementForm, status: AnnouncementDraft['status']): AnnouncementDraft {
  const { title, message: body, category, priority, audience, batchId, archiveDate } = asStored(form);
  const expires_at = endOfDay(parseIsoDate(archiveDate)!).toISOString();
  const content = { title, body, category, priority, expires_at, status };
  return audience === 'batch_players'
    ? { ...content, audience_type: audience, batch_id: batchId }
    : { ...content, audience_type: audience };
}

/** What the newest version has that none of those before had. */
export function newsIn(newest: AnnouncementForm, before: AnnouncementForm[]): Partial<AnnouncementForm> | undefined {
  const names = Object.keys(newest) as (keyof AnnouncementForm)[];
  // A value is news only if no earlier version had it in that field. With the titles 'Rain' and
  // 'Storm' known, a stored 'Storm' is no news but 'Hail' is. With no earlier versions every field
  // counts as news.
  const news = names.filter((name) => before.every((one) => one[name] !== newest[name]));
  return news.length > 0 ? Object.fromEntries(news.map((name) => [name, newest[name]])) : undefined;
}

/** The first thing that keeps it from being saved. */
export function complaintAbout({ title, message, audience, batchId, archiveDate }: AnnouncementForm) {
  if (!title.trim()) return 'Add an announcement title.';
  if (!message.trim()) return 'Add an announcement message.';
  if (audience === 'batch_players' && !batchId) return 'Select a batch for this audience.';
  if (!parseIsoDate(archiveDate)) return 'Enter a valid archive date.';
  // Dates written as YYYY-MM-DD sort as text: on 2026-05-20 that day itself is refused, and
  // '2026-05-21' passes.
  return archiveDate <= todayIso() ? 'Expiry must be a future date.' : undefined;
}
