import assert from 'node:assert/strict';
import { test } from 'node:test';

import { sessionOf, staffSession } from '@/core/session/testing/sessions';

import { validateDateOfBirth } from './dateOfBirth';
import { partnerLoginComplaint } from './partnerLoginComplaint';
import { partnerRegistrationView } from './partnerRegistrationView';
import { playerRegistrationComplaint } from './playerRegistrationComplaint';

test('a date of birth is judged by the calendar of today', (t) => {
  t.mock.timers.enable({ apis: ['Date'], now: new Date(2027, 2, 1, 23, 59) });
  const judge = (text: string) => {
    const { age, message } = validateDateOfBirth(text);
    return age ?? message;
  };
  const results = {
    ' 2009-03-01 ': 18,
    '2009-03-02': 17,
    // There is no 29 February this year: the birthday is today.
    '2008-02-29': 19,
    '2027-03-01': 0,
    '2027-03-02': 'Date of birth cannot be in the future.',
    '1907-03-01': 120,
    '1906-03-01': 'Enter a realistic date of birth.',
    '2001-02-29': 'Enter a valid date of birth.',
    '2000-8-21': 'Use date of birth format YYYY-MM-DD, for example 2000-08-21.',
  };
  for (const [text, result] of Object.entries(results)) assert.equal(judge(text), result, text);
});

const filled = {
  fullName: 'Rohan',
  email: 'rohan@example.com',
  phone: '9876543210',
  dateOfBirth: '1999-08-21',
  password: '12345678',
  confirmation: '12345678',
};

const firstWords = (complaint?: string) => complaint?.split(' ').slice(0, 4).join(' ');

test('each form complains in its own order', () => {
  const bad = { ...filled, email: 'rohan', phone: '123', confirmation: 'other' };
  const ofPlayer = (changes = {}, hasConsented = true) =>
    firstWords(playerRegistrationComplaint({ ...bad, ...changes, gender: 'male', hasConsented }, true));
  const same = { confirmation: '12345678' };
  assert.deepEqual(
    [
      ofPlayer({ password: '1234567' }),
      ofPlayer(),
      ofPlayer(same, false),
      ofPlayer(same),
      ofPlayer({ ...same, email: filled.email }),
      ofPlayer({ ...filled, dateOfBirth: '2020-01-01' }),
      ofPlayer(filled),
    ],
    [
      'Enter your name, email,',
      'Password and confirm password',
      'Accept the Terms &',
      'Enter a valid email',
      'Enter a valid Indian',
      'Independent player accounts are',
      undefined,
    ],
  );
  const ofCoach = (changes: object, hasConsented = false) =>
    firstWords(partnerLoginComplaint('coach', { ...bad, ...changes, hasConsented }));
  assert.deepEqual(
    [
      ofCoach({ fullName: ' ' }),
      ofCoach({}),
      ofCoach({ email: filled.email }),
      ofCoach({ ...filled, password: 'short' }),
      ofCoach({ ...filled, confirmation: 'other' }),
      ofCoach(filled),
      ofCoach(filled, true),
    ],
    [
      'Enter your name, email',
      'Enter a valid email',
      'Enter a valid Indian',
      'Password must be at',
      'Password and confirm password',
      'Accept the Terms &',
      undefined,
    ],
  );
});

test('what the registration is for a partner', () => {
  const view = (session: Parameters<typeof partnerRegistrationView>[0], params = {}) => {
    const result = partnerRegistrationView(session, params);
    return typeof result === 'object' ? result.redirect : result;
  };
  const owner = staffSession('academy_owner');
  const edit = { mode: 'edit' };
  assert.deepEqual(
    [
      view(undefined),
      view(undefined, { role: 'coach', mode: 'edit' }),
      view(undefined, { role: 'Coach' }),
      view(undefined, edit),
      view(owner, { role: 'coach' }),
      view(staffSession('academy_owner', { academyOnboardingStatus: 'draft' })),
      view(staffSession('academy_owner', { academyOnboardingStatus: 'draft' }), edit),
      view(staffSession('coach'), edit),
      view(sessionOf('academy_owner')),
      view(sessionOf('coach'), { role: 'coach' }),
    ],
    [
      'new application',
      'coach form',
      'new application',
      '/sign-in',
      '/(coach)/home',
      '/academy-under-review',
      'application editor',
      '/(coach)/profile',
      'new application',
      '/(coach)/profile',
    ],
  );
});
