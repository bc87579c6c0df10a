/*
 * Scales styles for a given window width and compares the flattened results.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';

import { scaleAndroidTypography, textScale } from './typeScale';

/**
 * At 390 and 1280 the upper bound of 0.94 holds, at 320 the lower of 0.88. Between them, 360 / 390
 * is about 0.923, which turns 15 into 13.8. The strict comparison also counts keys that hold
 * undefined, hence `lineHeight: undefined`.
 */
const cases: [windowWidth: number, style: StyleProp<TextStyle>, scaled: TextStyle][] = [
  [390, { fontSize: 15, lineHeight: 22 }, { fontSize: 14.1, lineHeight: 20.7 }],
  [1280, { fontSize: 31 }, { fontSize: 29.1, lineHeight: undefined }],
  [320, { fontSize: 12, lineHeight: 10 }, { fontSize: 10.6, lineHeight: 8.8 }],
  [360, { fontSize: 15, lineHeight: 18 }, { fontSize: 13.8, lineHeight: 16.6 }],
  [
    390,
    [{ fontSize: 10, letterSpacing: 2 }, { fontSize: 20 }],
    { fontSize: 18.8, letterSpacing: 2, lineHeight: undefined },
  ],
  [390, { letterSpacing: 2 }, { letterSpacing: 2 }],
];

test('sizes and line heights follow the width of the window, within narrow bounds', () => {
  for (const [windowWidth, style, scaled] of cases) {
    assert.deepEqual(StyleSheet.flatten(scaleAndroidTypography(style, textScale(windowWidth))), scaled);
  }
});
