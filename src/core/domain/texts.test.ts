import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type Academy } from '@/core/api/records/academy';
import { type Announcement } from '@/core/api/records/announcement';

import { academyFromApi } from './academyViews';
import { formatAnnouncementTime, getAnnouncementCategory, getAnnouncementPreview } from './announcementTexts';
import { formatBatchScheduleSummary, formatBatchTime } from './batchTexts';
import { normalizeEmail, normalizeIndianMobile } from './contacts';
import { normalizePlayerGenderProfileValue } from './playerGenders';
import { sportLabel } from './sports';

/** What a function makes of each text. */
const tables: Record<string, [makes: (text: string) => unknown, results: Record<string, unknown>]> = {
  'e-mail addresses': [
    normalizeEmail,
    {
      ' Meera.Iyer@Example.COM ': 'meera.iyer@example.com',
      'meera@example': undefined,
      'meera@iyer@example.com': undefined,
      'meera iyer@example.com': undefined,
    },
  ],
  'mobile numbers': [
    normalizeIndianMobile,
    {
      '98765 43210': '+919876543210',
      '+91 98765-43210': '+919876543210',
      '098765 43210': '+919876543210',
      '9123456789': '+919123456789',
      '5876543210': undefined,
      '': undefined,
    },
  ],
  'genders of older profiles': [
    normalizePlayerGenderProfileValue,
    { 'Prefer-not to disclose': 'prefer_not_to_say', FEMALE: 'female', unknown: '' },
  ],
  'sports of an academy': [sportLabel, { 'table-tennis, FOOTBALL,table_tennis,, ': 'Table Tennis, Football', '': '' }],
  schedules: [
    formatBatchScheduleSummary,
    {
      'Mon, Wed • 06:30 - 18:00': 'Mon, Wed • 6:30 AM - 6:00 PM',
      'Daily • 00:15 - 12:45': 'Daily • 12:15 AM - 12:45 PM',
      '6:30 or 25:00': '6:30 or 25:00',
      ' ': 'Schedule to be confirmed',
    },
  ],
  'hours of a batch': [
    (starts_at) => formatBatchTime({ starts_at, ends_at: '20:00:00' }),
    { '18:30': '6:30 PM – 8:00 PM', '9': '9:00 AM – 8:00 PM', noon: 'noon – 8:00 PM', '': 'Schedule to be confirmed' },
  ],
};

for (const [subject, [makes, results]] of Object.entries(tables)) {
  test(subject, () => {
    for (const [text, result] of Object.entries(results)) assert.equal(makes(text), result, `"${text}"`);
  });
}

test('an academy says where it is, and how it was rated', () => {
  const view = academyFromApi({ name: 'Ace', sport_type: 'tennis', average_rating: 4, review_count: 3 } as Academy);
  assert.deepEqual([view.city, view.rating], ['Location unavailable', '4.0 (3)']);
});

const now = new Date();
const ago = (minutes: number) => formatAnnouncementTime(new Date(now.getTime() - minutes * 60_000).toISOString(), now);

test('how long ago an announcement came', () => {
  assert.deepEqual([-5, 0.4, 0.6, 59.6, 90, 23.6 * 60, 83 * 60].map(ago), [
    'Just now',
    'Just now',
    '1 min ago',
    '1 hour ago',
    '2 hours ago',
    '1 day ago',
    '3 days ago',
  ]);
  assert.match(ago(85 * 60), /^[A-Z][a-z]{2} \d+$/);
});

test('what an announcement says on its card', () => {
  const announcement = {
    title: 'Closed on Friday',
    body: 'The tournament moves.',
    audience_type: 'batch_players',
  } as Announcement;
  assert.equal(getAnnouncementCategory(announcement), 'Holiday');
  assert.equal(getAnnouncementCategory({ ...announcement, title: '', body: '' }), 'Batch');
  assert.equal(getAnnouncementPreview({ ...announcement, body: 'a'.repeat(54) }), 'a'.repeat(54));
  assert.equal(getAnnouncementPreview({ ...announcement, body: 'a'.repeat(55) }), `${'a'.repeat(51)}...`);
});
