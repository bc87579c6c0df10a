import assert from 'node:assert/strict';
import { test } from 'node:test';

import { formatAverage } from './formatAverage';

test('an average has one decimal, and half of one counts up', () => {
  const averageOf = (...ratings: number[]) => formatAverage(ratings.map((rating) => ({ rating })));
  assert.deepEqual(
    [averageOf(), averageOf(5, 4, 4), averageOf(4, 5), averageOf(4, 4, 4, 5)],
    ['-', '4.3', '4.5', '4.3'],
  );
  // 4.35, which no fraction of the computer is.
  assert.equal(averageOf(...Array.from({ length: 20 }, (_, index) => (index < 7 ? 5 : 4))), '4.4');
});
