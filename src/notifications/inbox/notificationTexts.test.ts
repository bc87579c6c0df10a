import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type Notification } from '@/core/api/records/notification';

import { buildNotificationSections, formatRelativeTime, getNotificationIcon, invitationIn } from './notificationTexts';

const notification = (fields: Partial<Notification>) =>
  ({ read_at: null, title: '', body: '', ...fields }) as Notification;

for (const [now, sections] of [
  [
    '2026-03-04T12:00',
    { TODAY: ['03-04T00:00', '03-04T18:00'], 'THIS WEEK': ['03-02T09:00'], EARLIER: ['03-01T23:00'] },
  ],
  ['2026-03-02T12:00', { TODAY: ['03-02T09:00'], EARLIER: ['03-01T23:00', '03-03T01:00'] }],
  ['2026-03-08T12:00', { TODAY: ['03-08T09:00'], 'THIS WEEK': ['03-02T00:00'], EARLIER: ['03-01T23:59', 'never'] }],
] as const) {
  test(`the sections on ${now}`, () => {
    const times = Object.values(sections).flat();
    const built = buildNotificationSections(
      times.toReversed().map((time) => notification({ created_at: `2026-${time}` })),
      new Date(now),
    );
    assert.deepEqual(
      built.map(({ title, data }) => [title, data.map(({ created_at }) => created_at.slice(5)).toReversed()]),
      Object.entries(sections),
    );
  });
}

test('how long ago it was', () => {
  const now = new Date('2026-03-07T12:00');
  const ago = (seconds: number) => formatRelativeTime(new Date(now.getTime() - seconds * 1000).toISOString(), now);
  assert.deepEqual([-90, 30, 3580, 5400, 30 * 3600, 49 * 3600].map(ago), [
    '1m ago',
    '1m ago',
    '60m ago',
    '2h ago',
    'Yesterday',
    'Mar 5',
  ]);
});

test('a type that the app doesn’t know yet has an icon, too', () => {
  for (const type of ['brand_new', 'constructor'])
    assert.equal(getNotificationIcon(notification({ notification_type: type as 'announcement' })), 'bell-outline');
});

test('what an invitation offers', () => {
  const read = (
    related_entity_type: Notification['related_entity_type'],
    status: string | null,
    read_at: string | null,
  ) => invitationIn(notification({ related_entity_type, related_entity_status: status, read_at }));
  const tournament = 'tournament_entry_invitation';
  assert.equal(read(tournament, null, null)?.isOpen, true);
  assert.equal(read(tournament, null, 'now')?.isOpen, false);
  assert.equal(read(tournament, 'pending', 'now')?.isOpen, true);
  assert.equal(read('staff_invitation', null, null)?.isOpen, false);
  assert.equal(read('staff_invitation', 'revoked', null)?.label, 'Invite withdrawn');
});
