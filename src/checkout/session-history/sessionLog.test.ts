/*
 * Checks the order in which a plan's sessions are listed, and the icon and marker name shown for
 * them. The records hold just the fields that the functions read and are cast to the full types,
 * so a function that starts to read another field finds it undefined here.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type AttendanceEntry, type EnrollmentSummary, type PlayerHistory } from '@/core/api/records/playerHistory';

import { getMarkerLabel, getSportIcon, sessionsOf } from './sessionLog';

const plan = { enrollment_id: 'plan' } as EnrollmentSummary;

test('the sessions of a plan are listed by when the training began', () => {
  const mark = (attendance_record_id: string, session_date: string, starts_at: string | null, enrollment_id = 'plan') =>
    ({ attendance_record_id, session_date, starts_at, enrollment_id }) as AttendanceEntry;
  // The two evening entries differ only in how the time is written and count as the same moment.
  // The one without a time counts as midnight.
  const history = {
    recent_attendance: [
      mark('evening', '2026-03-04', '18:00'),
      mark('same evening', '2026-03-04', '18:00:00'),
      mark('some time', '2026-03-04', null),
      mark('of another plan', '2026-03-04', '12:00', 'other'),
      mark('next day', '2026-03-05', '06:30'),
    ],
  } as PlayerHistory;
  const listed = (direction: 'newest' | 'oldest') =>
    sessionsOf(history, plan, direction).map(({ attendance_record_id }) => attendance_record_id);
  // Equal times keep their order from the history in both directions, because the sort is stable
  // and only the sign of the comparison changes.
  assert.deepEqual(listed('newest'), ['next day', 'evening', 'same evening', 'some time']);
  assert.deepEqual(listed('oldest'), ['some time', 'evening', 'same evening', 'next day']);
});

test('a session shows its sport and who marked it', () => {
  const icon = (sport_type: string | null, academy_sport_type = '') =>
    getSportIcon({ ...plan, sport_type, academy_sport_type });
  // The second case has an empty sport, so the academy's text is used. It names cricket first, yet
  // football wins by its earlier place in the icon table.
  assert.deepEqual(
    [icon('table-tennis'), icon('', 'cricket, football'), icon('Badminton'), icon('swimming'), icon(null)],
    ['tennis', 'soccer', 'badminton', 'dumbbell', 'dumbbell'],
  );
  const marker = (marked_by_role: AttendanceEntry['marked_by_role']) =>
    getMarkerLabel({ marked_by_role, marked_by_name: 'Vikram' } as AttendanceEntry);
  assert.deepEqual([marker('academy_owner'), marker('coach')], ['Academy owner', 'Vikram']);
});
