import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type Batch } from '@/core/api/records/batch';

import { parseAcademySports, resolveBatchSport, sessionTimes } from './todayBatches';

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

test("a batch's sport is its own, else what its name and its academy tell", () => {
  const batch = (name: string, sport_type: string | null = null) => ({ name, sport_type, level: null }) as Batch;
  const cases: [Batch, string | undefined, string][] = [
    [batch('Evening', 'table-tennis'), 'Football', 'Table Tennis'],
    [batch('Late football'), 'cricket,football', 'Football'],
    [batch('Evening'), 'Cricket', 'Cricket'],
    [batch('Evening'), 'Cricket, football', 'General'],
    [batch('Evening', ' '), undefined, 'General'],
  ];
  for (const [one, sports, expected] of cases) {
    assert.equal(resolveBatchSport(one, parseAcademySports(sports)), expected);
  }
});
