import { type Announcement, type AnnouncementDraft } from '@/core/api/records/announcement';
import { type Batch } from '@/core/api/records/batch';
import { endOfDay, futureIso, parseIsoDate, toIsoDate, todayIso } from '@/core/calendar';

export type AnnouncementForm = Pick<Announcement, 'category' | 'priority'> & {
  title: string;
  message: string;
  audience: Announcement['audience_type'];
  /** Empty until one is chosen, and then it is the first. */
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

/** The batch that the form names; one that isn't there any more keeps its id. */
export function chosenBatch({ batchId }: Pick<AnnouncementForm, 'batchId'>, batches: Batch[]) {
  const id = batchId || batches[0]?.id || '';
  return { id, batch: batches.find((one) => one.id === id) };
}

/** What a save sends, but for the archive date as long as that is incomplete. */
export function contentOf({ category, priority, title, message, audience, batchId }: AnnouncementForm) {
  const content = { title: title.trim(), body: message.trim(), category, priority };
  return audience === 'batch_players'
    ? { ...content, audience_type: audience, batch_id: batchId }
    : { ...content, audience_type: audience };
}

export const toAnnouncement = (
  form: AnnouncementForm,
  batches: Batch[],
  status: AnnouncementDraft['status'],
): AnnouncementDraft => ({
  ...contentOf({ ...form, batchId: chosenBatch(form, batches).id }),
  expires_at: endOfDay(parseIsoDate(form.archiveDate)!).toISOString(),
  status,
});

/** The first thing that keeps it from being saved. */
export function complaintAbout({ title, message, audience, batchId, archiveDate }: AnnouncementForm, batches: Batch[]) {
  if (!title.trim()) return 'Add an announcement title.';
  if (!message.trim()) return 'Add an announcement message.';
  if (audience === 'batch_players' && !chosenBatch({ batchId }, batches).id) return 'Select a batch for this audience.';
  if (!parseIsoDate(archiveDate)) return 'Enter a valid archive date.';
  return archiveDate <= todayIso() ? 'Expiry must be a future date.' : undefined;
}
