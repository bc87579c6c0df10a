import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type OwnershipTransferRequest } from '@/core/api/records/ownershipTransfer';

import { hasAsked, type TransferForm, transferRequestOf } from './transferForm';

const form: TransferForm = {
  name: 'Kavya Nair',
  email: 'Kavya@Example.com',
  phone: '098765 43210',
  access: 'remove',
  reason: 'I move to the mountains.',
};

test('a request is found again by all of its details, in whatever form the backend keeps them', () => {
  const kept = { recipient_email: 'kavya@example.com', recipient_phone: '+919876543210' };
  const request = { ...transferRequestOf(form), ...kept, id: 'first' } as OwnershipTransferRequest;
  const finds = (corrected: Partial<TransferForm>) => hasAsked(request, transferRequestOf({ ...form, ...corrected }));
  assert.ok(finds({}));
  const corrections = [{ name: 'Kavya Menon' }, { phone: '98765 43211' }, { access: 'academy_admin' as const }];
  assert.deepEqual(corrections.map(finds), [false, false, false]);
});
