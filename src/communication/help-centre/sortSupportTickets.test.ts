import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type SupportCaseStatus } from '@/core/api/records/support';

import { sortSupportTickets } from './sortSupportTickets';

test('what waits for the user comes first, then what is unread, then the newest', () => {
  const ticket = (id: string, day: number, has_unread = false, status: SupportCaseStatus = 'in_progress') => ({
    id,
    status,
    has_unread,
    last_message_at: `2026-03-0${day}T10:00:00Z`,
  });
  const tickets = [
    ticket('old', 2),
    ticket('new', 8),
    ticket('unread', 5, true),
    ticket('waits', 1, false, 'waiting_for_user'),
    ticket('as old', 2),
  ];
  assert.deepEqual(
    sortSupportTickets(tickets).map(({ id }) => id),
    ['waits', 'unread', 'new', 'old', 'as old'],
  );
});
