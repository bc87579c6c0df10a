/*
 * Checks the pure functions between the form and what is sent: the order of complaints, when a
 * batch goes along, a draft's way there and back, and the preview texts. The cases start from one
 * valid form and change only the fields they are about, so a complaint can come from those alone.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type Announcement } from '@/core/api/records/announcement';
import { type Batch } from '@/core/api/records/batch';
import { futureIso, toIsoDate, todayIso } from '@/core/calendar';

import {
  type AnnouncementForm,
  announcementFormOf,
  complaintAbout,
  newAnnouncementForm,
  toAnnouncement,
} from './announcementForm';
import { formatPreviewAudience, formatPreviewVisibility } from './audienceTexts';

/**
 * One batch for each wording of the preview; the cast leaves out the fields that these functions
 * don't read.
 */
const batches = [
  { id: 'b1', name: 'Under 12', attendance_mode: 'assigned' },
  { id: 'b2', name: 'Sunday', attendance_mode: 'open' },
] as Batch[];

/**
 * The spaces at the ends are there to show the trimming: ' Rain ' has to come out as 'Rain'.
 */
const form: AnnouncementForm = { ...newAnnouncementForm(), title: ' Rain ', message: ' Bring boots. ' };

test('the first complaint about an announcement', () => {
  // Cases with two faults pin down the order: the title comes before the message, and the message
  // before the archive date. Today is already too late, and tomorrow is the earliest day that
  // passes.
  const cases: [Partial<AnnouncementForm>, string | undefined][] = [
    [{}, undefined],
    [{ title: ' ', message: '' }, 'Add an announcement title.'],
    [{ message: ' ', archiveDate: '' }, 'Add an announcement message.'],
    [{ archiveDate: '' }, 'Enter a valid archive date.'],
    [{ archiveDate: todayIso() }, 'Expiry must be a future date.'],
    [{ archiveDate: futureIso(1) }, undefined],
  ];
  for (const [changes, complaint] of cases) assert.equal(complaintAbout({ ...form, ...changes }), complaint);
  // The form's `batchId` is still empty, so the change of audience alone brings the complaint.
  const forBatch = { ...form, audience: 'batch_players' } as const;
  assert.equal(complaintAbout(forBatch), 'Select a batch for this audience.');
  assert.equal(complaintAbout({ ...forBatch, batchId: 'b1' }), undefined);
});

test('a batch is sent where one is meant', () => {
  const sent = (changes: Partial<AnnouncementForm>) => {
    const announcement = toAnnouncement({ ...form, batchId: 'b2', ...changes }, 'draft');
    return 'batch_id' in announcement ? announcement.batch_id : undefined;
  };
  // 'b2' is still in the form, but an announcement for all players must not carry it.
  assert.equal(sent({}), undefined);
  assert.equal(sent({ audience: 'batch_players' }), 'b2');
});

test('a draft comes back as it was stored, until the last moment of its archive date', () => {
  const { expires_at, title, body } = toAnnouncement({ ...form, archiveDate: '2026-05-20' }, 'draft');
  assert.deepEqual([title, body, toIsoDate(new Date(expires_at))], ['Rain', 'Bring boots.', '2026-05-20']);
  // One millisecond later it is the next day, so the expiry is the very end of the chosen one.
  assert.equal(toIsoDate(new Date(Date.parse(expires_at) + 1)), '2026-05-21');
  // An audience that the texts have no case for reads as all players, and a null batch becomes an
  // empty text.
  const stored = { category: null, audience_type: 'branch_players', batch_id: null, expires_at } as Announcement;
  const draft = announcementFormOf(stored);
  assert.deepEqual([draft.archiveDate, draft.category, draft.batchId], ['2026-05-20', null, '']);
  assert.equal(formatPreviewAudience(draft, batches), 'All players');
});

test('the preview names those who will read it', () => {
  // The staff case carries a batch to show that it is ignored. An id that no batch has gets a
  // general name and the wording for assigned players.
  const cases: [Partial<AnnouncementForm>, string, RegExp][] = [
    [{ audience: 'staff', batchId: 'b2' }, 'All staff', /owners, admins, and coaches/],
    [{}, 'All players', /all active academy players/],
    [{ audience: 'batch_players', batchId: 'b2' }, 'Sunday', /covered by the Open Sunday batch/],
    [{ audience: 'batch_players', batchId: 'b1' }, 'Under 12', /assigned to the Under 12 batch/],
    [{ audience: 'batch_players', batchId: 'gone' }, 'Selected batch', /assigned to the Selected batch batch/],
  ];
  for (const [changes, audience, visibility] of cases) {
    assert.equal(formatPreviewAudience({ ...form, ...changes }, batches), audience);
    assert.match(formatPreviewVisibility({ ...form, ...changes }, batches), visibility);
  }
});
