/*
 * Checks where placeMenu puts a list and how high it may be, in a window whose usable end is 844 -
 * 104 - 12 = 728.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { placeMenu } from './placeMenu';

test('a list opens where it has room', () => {
  const surroundings = { windowHeight: 844, topInset: 32, bottomObstructionHeight: 104 };
  const place = (y: number, rows = 10) => {
    const { top, maxHeight } = placeMenu({ x: 16, y, width: 358, height: 52 }, rows, surroundings);
    return [top, maxHeight];
  };
  assert.deepEqual(place(200), [258, 320]);
  assert.deepEqual(place(200, 3), [258, 146]);
  // Below are 728 - 658 = 70 points, above 550, so it opens upwards: 600 - 6 - 320 = 274.
  assert.deepEqual(place(600), [274, 320]);
  // As much above as below, and too little of it.
  assert.deepEqual(place(360), [418, 310]);
  // The room above comes to -30 and counts as 0, so the 2 points below win.
  assert.deepEqual(placeMenu({ x: 0, y: 20, width: 9, height: 700 }, 10, surroundings), {
    top: 726,
    maxHeight: 2,
  });
});
