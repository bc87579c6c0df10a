import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type AttendanceEntry, type EnrollmentSummary } from '@/core/api/records/playerHistory';

import { balanceOf, sessionTime } from './planFacts';

test('a session says when it was, as far as that is known', () => {
  const time = (starts_at: string | null, ends_at: string | null) =>
    sessionTime({ session_date: '2026-01-05', starts_at, ends_at } as AttendanceEntry);
  assert.deepEqual(
    [time('06:30:00', '18:00'), time('06:30', null), time(null, '18:00')],
    ['5 Jan 2026 · 6:30 am - 6:00 pm', '5 Jan 2026 · 6:30 am', '5 Jan 2026'],
  );
});

test('a balance stays between none and all sessions', () => {
  const left = (remaining_sessions: number, session_count: number) =>
    balanceOf({ remaining_sessions, session_count } as EnrollmentSummary).remaining;
  assert.deepEqual([left(3, 12), left(14, 12), left(-1, 12), left(2, 0)], [3, 12, 0, 0]);
});
