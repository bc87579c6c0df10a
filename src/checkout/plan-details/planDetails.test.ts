/*
 * Checks how the time of a batch is read from its schedule text.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { formatAssignedBatchTime } from './planDetails';

test('the time of a batch is what its schedule says after the days', () => {
  for (const [schedule, time] of [
    ['Mon, Wed • 18:00 - 19:30', '6:00 PM – 7:30 PM'],
    ['Sat • 7:00 to 8:15', '7:00 AM – 8:15 AM'],
    ['Sat • Evening squad • Pitch 2', 'Evening squad'],
  ]) {
    assert.equal(formatAssignedBatchTime(schedule!), time);
  }
  // A missing time may come back as undefined or as empty text, so only falsiness is checked.
  for (const schedule of ['Sat, Sun', 'Sat • ', null]) assert.ok(!formatAssignedBatchTime(schedule));
});
