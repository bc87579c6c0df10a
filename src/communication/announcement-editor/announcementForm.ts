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

export const announcementFormOf = (draft: Announcement): AnnouncementForm => ({
  category: draft.category,
  priority: draft.priority,
  title: draft.title,
  message: draft.body,
  audience: draft.audience_type,
  batchId: draft.batch_id ?? '',
  archiveDate: draft.expires_at ? toIsoDate(new Date(draft.expires_at)) : futureIso(7),
});

/** What a save sends, but for the archive date as long as that is incomplete. */
export function contentOf({ category, priority, title, message, audience, batchId }: AnnouncementForm) {
  const content = { title: title.trim(), body: message.trim(), category, priority };
  return audience === 'batch_players'
    ? { ...content, audience_type: audience, batch_id: batchId }
    : { ...content, audience_type: audience };
}

export const toAnnouncement = (form: AnnouncementForm, status: AnnouncementDraft['status']): AnnouncementDraft => ({
  ...contentOf(form),
  expires_at: endOfDay(parseIsoDate(form.archiveDate)!).toISOString(),
  status,
});

/** The first thing that keeps it from being saved. */
export function complaintAbout({ title, message, audience, batchId, archiveDate }: AnnouncementForm) {
  if (!title.trim()) return 'Add an announcement title.';
  if (!message.trim()) return 'Add an announcement message.';
  if (audience === 'batch_players' && !batchId) return 'Select a batch for this audience.';
  if (!parseIsoDate(archiveDate)) return 'Enter a valid archive date.';
  return archiveDate <= todayIso() ? 'Expiry must be a future date.' : undefined;
}
