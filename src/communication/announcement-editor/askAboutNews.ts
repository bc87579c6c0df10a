/*
 * Asks the user in a dialog what to do about a draft that somebody else has changed, and lists the
 * changed fields only. The pressed button resolves the promise; storing the text or taking it over
 * is left to the caller. The status does no more than word one of the buttons.
 */
import { type AnnouncementDraft } from '@/core/api/records/announcement';
import { type Batch } from '@/core/api/records/batch';
import { formatDate } from '@/core/calendar';
import { announcementCategories } from '@/core/domain/announcementTexts';
import { capitalize } from '@/core/format';
import { showAlert } from '@/platform/alertDialog';

import { type AnnouncementForm } from './announcementForm';
import { formatPreviewAudience } from './audienceTexts';

/** Shows what a colleague has changed in a draft, and answers whose text the user wants; none to go on writing. */
export const askAboutNews = (news: Partial<AnnouncementForm>, batches: Batch[], status: AnnouncementDraft['status']) =>
  new Promise<'mine' | 'theirs' | undefined>((answer) => {
    showAlert('Changed by a colleague', `This draft is no longer as you opened it:\n\n${textOf(news, batches)}`, [
      { text: 'Continue editing', style: 'cancel', onPress: () => answer(undefined) },
      {
        text: status === 'published' ? 'Publish mine' : 'Save mine',
        style: 'destructive',
        // Marked as destructive because the user's text replaces the colleague's.
        onPress: () => answer('mine'),
      },
      { text: 'Take it over', onPress: () => answer('theirs') },
    ]);
  });

function textOf(
  { title, message, category, audience, batchId, priority, archiveDate }: Partial<AnnouncementForm>,
  batches: Batch[],
) {
  // News may hold the batch without the audience, and then a batch audience is assumed: `{
  // batchId: 'b1' }` gives the name of that batch. An audience of 'batch_players' without a batch
  // gives 'Selected batch'.
  const isForOthers = audience !== undefined || batchId !== undefined;
  const readers =
    isForOthers && formatPreviewAudience({ audience: audience ?? 'batch_players', batchId: batchId ?? '' }, batches);
  // The order of these keys is the order of the lines. A category that isn't in the list is shown
  // as it is stored.
  const facts = {
    Title: title,
    Message: message,
    Category: category && (announcementCategories.find(({ value }) => value === category)?.label ?? category),
    Audience: readers,
    Priority: priority && capitalize(priority),
    'Archive date': archiveDate && formatDate(archiveDate, 'DD MMM YYYY'),
  };
  // Drops whatever is absent, null or empty, and the `false` that `readers` holds when neither
  // audience nor batch has changed.
  return Object.entries(facts)
    .filter(([, fact]) => fact)
    .map(([name, fact]) => `${name}: ${fact}`)
    .join('\n');
}
