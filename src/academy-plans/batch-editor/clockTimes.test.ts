import assert from 'node:assert/strict';
import { test } from 'node:test';

import { clockValue, formatDuration, formatTimeValue, minutesBetween, withHalf, withHour } from './clockTimes';

test('the wheels of a time lead from noon to midnight, and back', () => {
  const cases: [string, (value: number) => number, string][] = [
    ['07:15', (value) => withHour(value, 12), '00:15'],
    ['19:15', (value) => withHour(value, 12), '12:15'],
    ['19:15', (value) => withHour(value, 1), '13:15'],
    ['09:15', (value) => withHalf(value, 'PM'), '21:15'],
    ['12:30', (value) => withHalf(value, 'AM'), '00:30'],
    ['12:30', (value) => withHalf(value, 'PM'), '12:30'],
    ['22:30', (value) => value + 120, '00:30'],
  ];
  for (const [from, turn, to] of cases) assert.equal(formatTimeValue(turn(clockValue(from))), to, `${from} to ${to}`);
});

test('a length is told in hours and minutes, and there is none between texts that are no times', () => {
  assert.deepEqual([45, 60, 90, 120, 150].map(formatDuration), [
    '45 min',
    '1 hr',
    '1 hr 30 min',
    '2 hrs',
    '2 hr 30 min',
  ]);
  assert.deepEqual(
    [minutesBetween('18:00', '19:15'), minutesBetween('19:15', '18:00'), minutesBetween('7:00', '8:30')],
    [75, -75, 0],
  );
});
