import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type PlayerHistory } from '@/core/api/records/playerHistory';
import { planDates } from '@/enrollments/shared/planDates';

import { historyOfSport, shareLeft, sportsIn } from './historyRules';

const today = '2026-03-05';
const history = {
  active_enrollments: [{ sport_type: 'table-tennis', status: 'active' }],
  past_enrollments: [
    { sport_type: 'cricket', status: 'cancelled' },
    { sport_type: null, status: 'expired' },
  ],
  recent_attendance: [
    { sport_type: 'Cricket', status: 'present' },
    { sport_type: 'cricket', status: 'absent' },
    { sport_type: 'swimming', status: 'present' },
  ],
  tournaments: [
    { sport_type: 'table_tennis', status: 'registered', start_date: today },
    { sport_type: 'cricket', status: 'registered', start_date: '2026-03-06' },
    { sport_type: 'cricket', status: 'cancelled', start_date: '2026-02-01' },
  ],
} as unknown as PlayerHistory;

test('each sport of a history is offered once, however it is written', () => {
  assert.deepEqual(sportsIn(history), [
    { value: 'cricket', label: 'Cricket', icon: 'cricket' },
    { value: '', label: 'Sport', icon: 'whistle-outline' },
    { value: 'table tennis', label: 'Table Tennis', icon: 'tennis' },
  ]);
});

test('only plans that were paid for, tournaments that have begun and sessions that were attended count', () => {
  const counts = (sport?: string) => {
    const { plans, tournaments, plansEnrolled, tournamentsPlayed, sessionsAttended } = historyOfSport(
      history,
      sport,
      today,
    );
    return [plans.length, tournaments.length, plansEnrolled, tournamentsPlayed, sessionsAttended];
  };
  assert.deepEqual(counts(), [3, 3, 2, 1, 2]);
  assert.deepEqual(counts('cricket'), [1, 2, 0, 0, 1]);
  assert.deepEqual(counts(''), [1, 0, 1, 0, 0]);
});

test('a plan says how long it is valid, and how much of it is left', () => {
  const dates = (start_date: string | null, end_date: string | null) => planDates({ start_date, end_date });
  assert.deepEqual(
    [dates(null, null), dates(today, null), dates(null, today), dates('2026-01-05', today)],
    ['Dates not set', 'Started 5 Mar 2026', 'Valid until 5 Mar 2026', '5 Jan 2026 - 5 Mar 2026'],
  );
  const left = (remaining_sessions: number, session_count: number) => shareLeft({ remaining_sessions, session_count });
  assert.deepEqual([left(3, 12), left(9, 8), left(-1, 8), left(2, 0)], [0.25, 1, 0, 0]);
});
