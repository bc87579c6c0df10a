import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type Batch } from '@/core/api/records/batch';

import { parseAcademySports, resolveBatchSport } from './todayBatches';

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
