/*
 * Checks dragSpeed on paths written as pairs of time and height, the last pair being the release.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { dragSpeed } from './dragSpeed';

const speedOf = (...path: [timestamp: number, pageY: number][]) =>
  dragSpeed(path.map(([timestamp, pageY]) => ({ timestamp, pageY })));

test('a drag ends with the speed of its last moments', () => {
  assert.equal(speedOf([0, 500], [20, 540], [40, 580], [40, 580]), 2000);
  // The point at 900 is exactly 100 ms old and no longer counts: 3 points in 50 ms make 60.
  assert.equal(speedOf([0, 500], [900, 560], [950, 563], [1000, 566]), 60);
  assert.equal(speedOf([0, 500], [20, 540], [40, 580], [400, 580]), 0);
  assert.equal(speedOf([0, 500], [20, 460]), -2000);
  assert.equal(speedOf([0, 500], [0, 500]), 0);
});
