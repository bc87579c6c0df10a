import assert from 'node:assert/strict';
import { test } from 'node:test';

import { formatPhone } from './contacts';

test('only an Indian number is shown in groups', () => {
  for (const phone of ['+919876543210', '98765-43210']) assert.equal(formatPhone(phone), '+91 98765 43210');
  for (const other of ['+9198765432101', '+449876543210', '', null]) assert.equal(formatPhone(other), other);
});
