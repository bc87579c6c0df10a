import assert from 'node:assert/strict';
import { test } from 'node:test';

import {
  formatAssignedBatchTime,
  occursOn,
  parseSchedule,
  scheduleDays,
  scheduleText,
  scheduleTime,
  sessionTimes,
} from './weeklySchedule';

test('a schedule is read as it was written, and other texts as far as they go', () => {
  const written = scheduleText({ days: ['Fri', 'Mon'], start: '18:00', end: '19:15' });
  assert.equal(written, 'Mon, Fri • 18:00 - 19:15');
  const cases: [string | null, string[], string, string][] = [
    [written, ['Mon', 'Fri'], '18:00', '19:15'],
    ['Monday, Wed • 7:00 - 8:30', ['Wed'], '7:00', '8:30'],
    ['Tue, Thu', ['Tue', 'Thu'], '', ''],
    ['Sat • 09:00 – 10:00', ['Sat'], '09:00 – 10:00', ''],
    ['Sun • 17:00 - 18:00 • Court 2', ['Sun'], '17:00', '18:00'],
    [null, [], '', ''],
  ];
  for (const [text, days, start, end] of cases) assert.deepEqual(parseSchedule(text), { days, start, end });
});

test('a batch without a schedule never meets', () => {
  assert.deepEqual([scheduleDays('Daily'), scheduleTime('Daily')], ['Daily', 'Time not set']);
  assert.deepEqual([scheduleDays(null), scheduleTime(null)], ['Days not set', 'Time not set']);
  const thursday = '2026-03-05';
  assert.deepEqual(
    ['monday, thursday • 07:00 - 08:00', 'Mon • 07:00 - 08:00', null].map((text) => occursOn(thursday, text)),
    [true, false, false],
  );
});

test('a session gets the times that the schedule of its batch names', () => {
  const cases: [string | null, string | undefined, string | undefined][] = [
    ['Mon, Wed • 07:00 - 08:30', '07:00', '08:30'],
    ['Tue • 6:30 to 7:45', '6:30', '7:45'],
    ['Fri • 18:00–19:30', '18:00', '19:30'],
    ['Mon • 07:00 - 08:30, 17:00 - 18:00', '07:00', '08:30'],
    ['Mon • 7:00 AM - 8:30 AM', undefined, undefined],
    ['Mon • 07:00 - 08:30am', undefined, undefined],
    [null, undefined, undefined],
  ];
  for (const [schedule, starts, ends] of cases) {
    const { starts_at, ends_at }: { starts_at?: string; ends_at?: string } = sessionTimes(schedule);
    assert.deepEqual([starts_at, ends_at], [starts, ends], String(schedule));
  }
});

test('the time of a batch is what its schedule says after the days', () => {
  for (const [schedule, time] of [
    ['Mon, Wed • 18:00 - 19:30', '6:00 PM – 7:30 PM'],
    ['Sat • 7:00 to 8:15', '7:00 AM – 8:15 AM'],
    ['Sat • Evening squad • Pitch 2', 'Evening squad'],
  ]) {
    assert.equal(formatAssignedBatchTime(schedule), time);
  }
  for (const schedule of ['Sat, Sun', 'Sat • ', null]) assert.ok(!formatAssignedBatchTime(schedule));
});
