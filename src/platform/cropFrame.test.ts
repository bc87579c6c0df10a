/*
 * Checks `cropFrame` with pictures wider than the shape, taller than it and of just that shape,
 * and without a shape.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { cropFrame } from './cropFrame';

test('a picture is cropped to the largest frame in its middle', () => {
  // For 800 x 1200 and 16:9 the scale is min(50, 133.3) = 50, so the frame is 800 x 450 and starts
  // at (1200 - 450) / 2 = 375.
  const cases: [picture: [number, number], shape: [number, number] | undefined, frame: number[]][] = [
    [
      [1200, 800],
      [1, 1],
      [200, 0, 800, 800],
    ],
    [
      [800, 1200],
      [16, 9],
      [0, 375, 800, 450],
    ],
    [
      [1600, 900],
      [16, 9],
      [0, 0, 1600, 900],
    ],
    [[333, 100], undefined, [0, 0, 333, 100]],
  ];
  for (const [picture, shape, expected] of cases) {
    const { left, top, width, height } = cropFrame(...picture, shape);
    assert.deepEqual([left, top, width, height], expected);
  }
});
