/*
 * Seeds a new state on eight days in a row, from a Monday to the next, across a leap day and the
 * turn of a month. Each state must have ids that all differ, and some attendance. Academies,
 * plans, players and tournaments must also keep their ids and their order.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { createClock } from '@backend/clock';
import { createState } from '@backend/state';

import { seed } from './seed';

test('the seed has a past without contradictions on any day of the week, under ids that stay the same', () => {
  const idsOn = (day: string) => {
    // In UTC this is still 18:40 of the day before.
    const state = createState(createClock(Date.parse(`${day}T00:10:00+05:30`)));
    seed(state);
    const records = Object.values<unknown>(state).filter(Array.isArray).flat() as { id: string }[];
    const ids = records.map(({ id }) => id);
    assert.deepEqual([ids.length, state.attendance.length > 0], [new Set(ids).size, true]);
    return [...state.academies, ...state.plans, ...state.players, ...state.tournaments].map(({ id }) => id);
  };
  const ids = idsOn('2028-02-28');
  for (const day of [
    '2028-02-29',
    '2028-03-01',
    '2028-03-02',
    '2028-03-03',
    '2028-03-04',
    '2028-03-05',
    '2028-03-06',
  ]) {
    assert.deepEqual(idsOn(day), ids);
  }
});
