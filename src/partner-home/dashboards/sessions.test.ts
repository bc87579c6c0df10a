import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type TrainingSession } from '@/core/api/records/attendance';
import { type Batch } from '@/core/api/records/batch';

import { describeCoachDay, formatTimeRange } from './coachDay';

const sessionOn = (id: string, session_date: string, starts_at: string | null = null, ends_at: string | null = null) =>
  ({ id, batch_id: `batch ${id}`, session_date, starts_at, ends_at, status: 'scheduled' }) satisfies TrainingSession;

const sessions: TrainingSession[] = [
  sessionOn('tomorrow', '2026-01-06', '06:00', '07:00'),
  sessionOn('evening', '2026-01-05', '18:30:00', '20:00:00'),
  sessionOn('morning', '2026-01-05', '7:00', '8:30'),
  sessionOn('start only', '2026-01-05', '12:00'),
  sessionOn('missed', '2026-01-04', '21:00', '22:00'),
  { ...sessionOn('cancelled', '2026-01-05', '05:00', '06:00'), status: 'cancelled' },
];

const batches = ['all day', ...sessions.map(({ id }) => id)].map(
  (id) => ({ id: `batch ${id}`, is_active: id !== 'tomorrow' }) as Batch,
);

test('the next session moves on with the clock', () => {
  const expected = {
    '2026-01-05T00:00': 'morning',
    '2026-01-05T08:30': 'morning',
    '2026-01-05T08:30:00.001': 'start only',
    '2026-01-05T12:00:00.001': 'evening',
    '2026-01-05T23:59': 'tomorrow',
    '2026-01-06T07:00': 'tomorrow',
    '2026-01-06T07:01': undefined,
  };
  const nextOf = (all: TrainingSession[], time: string) =>
    describeCoachDay(batches, all, new Date(time)).next?.session.id;
  for (const [time, id] of Object.entries(expected)) assert.equal(nextOf(sessions, time), id, time);
  // Without any time it lasts all day, and comes before the others.
  const allDay = sessionOn('all day', '2026-01-05');
  for (const time of ['2026-01-05T00:00', '2026-01-05T23:59']) {
    assert.equal(nextOf([...sessions, allDay], time), 'all day');
  }
});

test('a coach sees whether the next session is today', () => {
  const dayAt = (time: string) => describeCoachDay(batches, sessions, new Date(time));
  assert.deepEqual([dayAt('2026-01-05T21:00').next?.isToday, dayAt('2026-01-06T00:00').next?.isToday], [false, true]);
  assert.deepEqual([dayAt('2026-01-05T13:00').upcomingSessions, dayAt('2026-01-05T13:00').activeBatches], [2, 6]);
  assert.equal(describeCoachDay([], [], new Date()).next, undefined);

  const hours = [['07:00:00', '08:30:00'], ['07:00'], [], [null, '08:30']] as const;
  assert.deepEqual(
    hours.map(([starts_at = null, ends_at = null]) => formatTimeRange({ starts_at, ends_at })),
    ['07:00-08:30', '07:00', 'Any time', 'Any time-08:30'],
  );
});
