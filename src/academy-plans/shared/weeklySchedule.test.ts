/*
 * Checks that schedule texts are written, read back and matched to dates as expected.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { occursOn, parseSchedule, scheduleDays, scheduleText, scheduleTime } from './weeklySchedule';

test('a schedule is read as it was written, and other texts as far as they go', () => {
  // The days are given out of order on purpose: the text has to list them in the order of the
  // week.
  const written = scheduleText({ days: ['Fri', 'Mon'], start: '18:00', end: '19:15' });
  assert.equal(written, 'Mon, Fri • 18:00 - 19:15');
  // "Monday" is not read as a day here, so only Wed remains. A range with a long dash isn't split
  // and stands whole as the start.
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
  // This date is a Thursday. Full names in lower case do count for occursOn.
  const thursday = '2026-03-05';
  assert.deepEqual(
    ['monday, thursday • 07:00 - 08:00', 'Mon • 07:00 - 08:00', null].map((text) => occursOn(thursday, text)),
    [true, false, false],
  );
});
