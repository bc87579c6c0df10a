import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type Announcement } from '@/core/api/records/announcement';

import { type AnnouncementFilter, getStatus, isFound, isLong } from './announcementRows';

const noon = '2026-03-05T12:00:00.000Z';
const announcement = {
  title: 'Rain',
  body: 'Bring BOOTS.',
  audience_type: 'branch_players',
  published_at: noon,
  expires_at: noon,
} as Announcement;

test('a published announcement is archived from the end of its archive date on, a draft never', () => {
  const at = (changes: Partial<Announcement>, time = noon) =>
    getStatus({ ...announcement, ...changes }, new Date(time));
  assert.equal(at({}), 'archived');
  assert.equal(at({}, '2026-03-05T11:59:59.999Z'), 'published');
  assert.equal(at({ expires_at: null }), 'published');
  assert.equal(at({ published_at: null }), 'draft');
});

test('the filters work together', () => {
  const cases: [Partial<AnnouncementFilter>, boolean][] = [
    [{}, true],
    [{ search: ' boots ' }, true],
    [{ search: 'shoes' }, false],
    [{ status: 'published' }, true],
    [{ status: 'draft', search: 'boots' }, false],
    // Those for a branch are among all alone.
    [{ audience: 'all_players' }, false],
  ];
  for (const [filter, isShown] of cases) {
    assert.equal(isFound({ announcement, status: 'published' }, { search: '', ...filter }), isShown);
  }
});

test('only a long message can be shown in full', () => {
  assert.deepEqual(['', ` ${'a'.repeat(120)} `, 'a'.repeat(121), 'a\nb', 'a\nb\nc'].map(isLong), [
    false,
    false,
    true,
    false,
    true,
  ]);
});
