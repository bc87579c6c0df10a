import assert from 'node:assert/strict';
import { test } from 'node:test';

import { formatPhone } from './contacts';

test('only an Indian number is shown in groups, which stay on one line', () => {
  for (const phone of ['+919876543210', '98765-43210']) assert.equal(formatPhone(phone), '+91\u00A098765\u00A043210');
  for (const other of ['+9198765432101', '+449876543210', '', null]) assert.equal(formatPhone(other), other);
});
