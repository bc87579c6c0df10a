/*
 * Words who will receive an announcement: a short name, a full sentence for the preview, and a
 * note on a single batch. The first two look the batch up by its id in the list they are given,
 * and still return a text when it isn't there.
 */
import { type Batch } from '@/core/api/records/batch';

import { type AnnouncementForm } from './announcementForm';

export const ALL_PLAYERS = 'All players';
export const ALL_STAFF = 'All staff';

/** None when it isn't there any more. */
export const chosenBatch = ({ batchId }: Pick<AnnouncementForm, 'batchId'>, batches: Batch[]) =>
  batches.find(({ id }) => id === batchId);

/** Who receives it, as its readers see it. */
export function formatPreviewAudience(form: Pick<AnnouncementForm, 'audience' | 'batchId'>, batches: Batch[]) {
  if (form.audience === 'staff') return ALL_STAFF;
  // Catches each remaining audience, so a stored draft for 'branch_players' reads as all players
  // too.
  if (form.audience !== 'batch_players') return ALL_PLAYERS;
  return chosenBatch(form, batches)?.name ?? 'Selected batch';
}

export function formatPreviewVisibility(form: AnnouncementForm, batches: Batch[]) {
  if (form.audience === 'staff') return 'This update will appear to active academy owners, admins, and coaches.';
  if (form.audience !== 'batch_players') {
    return 'This update will appear to all active academy players and guardians of linked minors.';
  }
  const name = formatPreviewAudience(form, batches);
  // A batch that isn't found has no attendance mode, so it gets the second sentence, with
  // 'Selected batch' as its name.
  return chosenBatch(form, batches)?.attendance_mode === 'open'
    ? `This update will appear to eligible active players and guardians covered by the Open ${name} batch.`
    : `This update will appear to current players and guardians assigned to the ${name} batch.`;
}

/**
 * Takes the batch itself, so what `chosenBatch` returns can be passed straight on, even when it
 * found none.
 */
export function formatBatchAudienceDescription(batch: Batch | undefined) {
  if (!batch) return 'Select a batch to see who will receive this announcement.';
  return batch.attendance_mode === 'open'
    ? 'Open batch: eligible active same-sport players and guardians will receive this announcement.'
    : 'Assignment-based batch: current batch members and their guardians will receive this announcement.';
}
