import assert from 'node:assert/strict';
import { test } from 'node:test';

import { profileComplaint, type ProfileForm, toPlayerChanges } from './profileForm';

const filled: ProfileForm = {
  fullName: ' Neha Kapoor ',
  email: ' Neha@Example.com ',
  phone: '098765 43210',
  gender: 'female',
  photo: undefined,
};

test('who signs in keeps a contact that works', () => {
  const cases: [Partial<ProfileForm>, string | undefined][] = [
    [{}, undefined],
    [{ email: '' }, undefined],
    [{ phone: ' ' }, undefined],
    [{ email: '', phone: '' }, 'Either email address or phone number is required.'],
    [{ email: 'neha', phone: '' }, 'Either email address or phone number is required.'],
    [{ email: 'neha' }, 'Enter a valid email address.'],
    [{ phone: '5876543210' }, 'Enter a valid Indian mobile number.'],
    [{ fullName: ' ', email: 'neha' }, 'Full name is required.'],
    [{ gender: undefined }, 'Gender is required.'],
  ];
  for (const [changes, complaint] of cases) {
    assert.equal(profileComplaint({ ...filled, ...changes }, true), complaint, JSON.stringify(changes));
  }
  assert.equal(profileComplaint({ ...filled, email: '', phone: '' }, false), undefined);
});

test('contacts are sent in one form, and never for a player without a login', () => {
  const changes = { full_name: 'Neha Kapoor', gender: 'female' };
  assert.deepEqual(toPlayerChanges(filled, true), { ...changes, email: 'neha@example.com', phone: '+919876543210' });
  assert.deepEqual(toPlayerChanges({ ...filled, email: ' ' }, true).email, null);
  assert.deepEqual(toPlayerChanges(filled, false), changes);
});
