import assert from 'node:assert/strict';
import { test } from 'node:test';

import { parseIsoDate, startOfDay, toIsoDate } from './calendar';

const days = ['2024-02-29', '2000-02-29', '2026-12-31', '2026-01-01'];
const noDays = ['2023-02-29', '2100-02-29', '2024-04-31', '2024-13-01', '2024-00-10', '2024-01-00', '0024-05-12'];
const noDates = ['2024-5-12', '12-05-2024', ' 2024-05-12', '2024-05-12T00:00:00', 'Invalid Date', '', undefined];

test('a text is a day when it has the form of one and is in the calendar', () => {
  for (const day of days) assert.deepEqual(parseIsoDate(day), startOfDay(new Date(`${day}T15:30`)), day);
  for (const text of [...noDays, ...noDates]) assert.equal(parseIsoDate(text), undefined, text);
});

test('a moment belongs to the day that the device shows', () => {
  assert.equal(toIsoDate(new Date(2026, 2, 5, 0, 0)), '2026-03-05');
  assert.equal(toIsoDate(new Date(2026, 2, 5, 23, 59, 59, 999)), '2026-03-05');
});
