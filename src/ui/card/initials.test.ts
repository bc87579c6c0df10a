import assert from 'node:assert/strict';
import { test } from 'node:test';

import { getInitials } from './initials';

test('initials are those of the first two words', () => {
  for (const [name, initials] of [
    ['blue sky team', 'BS'],
    ['  asha ', 'A'],
    ['Ravi\tKumar', 'RK'],
    ['𝒜da', '𝒜'],
    ['  ', 'K'],
  ] as const) {
    assert.equal(getInitials(name), initials);
  }
});
