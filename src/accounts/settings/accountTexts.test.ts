import assert from 'node:assert/strict';
import { test } from 'node:test';

import { formatPhone, roleText } from './accountTexts';

test('only an Indian number is shown in groups', () => {
  assert.equal(formatPhone('+919876543210'), '+91 98765 43210');
  for (const other of ['+9198765432101', '9876543210', '+449876543210']) assert.equal(formatPhone(other), other);
});

test('an account is called by its role', () => {
  assert.deepEqual(['employee', 'guardian', undefined, 'constructor'].map(roleText), [
    'Academy staff account',
    'Guardian account',
    'Kevrando account',
    'Kevrando account',
  ]);
});
