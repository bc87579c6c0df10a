/*
 * Checks the account labels, including the fallback for a missing role and for "constructor",
 * which every plain object inherits.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { roleText } from './accountTexts';

test('an account is called by its role', () => {
  assert.deepEqual(['employee', 'guardian', undefined, 'constructor'].map(roleText), [
    'Academy staff account',
    'Guardian account',
    'Kevrando account',
    'Kevrando account',
  ]);
});
