import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type Branch, type ManageableAcademy } from '@/core/api/records/academy';
import { type Account } from '@/core/api/records/account';
import { type CoachProfile } from '@/core/api/records/coachProfile';

import { describeGaps, getAcademyProfileCompletion } from './academyCompletion';
import { describeCoachProfile } from './coachGaps';

const branch = {
  name: 'Ground',
  address_line_1: '1 Marine Drive',
  city: 'Mumbai',
  state: 'Maharashtra',
  postal_code: '400020',
  latitude: 0,
  longitude: 72.8,
  is_active: false,
} as Branch;

const full = {
  name: 'Ace',
  description: 'Two courts.',
  sport_type: 'tennis',
  branches: [branch],
  license_registration_number: 'MH-1',
  license_document_url: '/media/license.pdf',
  background_image_url: '/media/court.jpg',
} as ManageableAcademy;

test('an academy is led to the first gap of its profile', () => {
  const noDocument = { license_document_url: ' ', license_document_name: null };
  const cases: [Partial<ManageableAcademy>, percent: number, nextStep: number, gaps?: string][] = [
    [{}, 100, 1],
    [{ background_image_url: ' ' }, 90, 1, 'Still needed: Background image.'],
    [{ sport_type: '', background_image_url: null }, 75, 2, '2 items remain: Sports offered and Background image.'],
    [{ branches: [branch, { ...branch, is_active: true, longitude: null }] }, 75, 3],
    [{ ...noDocument, description: 'Two courts.\nlicense document:' }, 75, 4],
    [{ ...noDocument, description: 'Two courts.\nlicense document: MH-1.pdf.' }, 100, 1],
    [
      { ...noDocument, description: null, sport_type: '', branches: [], background_image_url: null },
      0,
      1,
      '5 items remain: Academy description and Sports offered, and more.',
    ],
  ];
  for (const [changes, percent, nextStep, gaps] of cases) {
    const completion = getAcademyProfileCompletion({ ...full, ...changes });
    assert.deepEqual([completion.percent, completion.nextStep], [percent, nextStep], JSON.stringify(changes));
    if (gaps) assert.equal(describeGaps(completion.missing), gaps);
  }
});

test('a coach is led to the first gap of the own profile', () => {
  const account = { full_name: 'Sana Qureshi', email_verified: false, profile_image_url: '/me.jpg' } as Account;
  const { percent, next, href } = describeCoachProfile({ ...account, coach_profile: null });
  assert.deepEqual([percent, next, href], [15, 'verify email, city, languages', '/account-settings']);

  const coach_profile = { city: 'Pune', languages: ['Hindi'] } as CoachProfile;
  const verified = describeCoachProfile({ ...account, email_verified: true, coach_profile });
  assert.deepEqual(
    [verified.next, verified.href],
    ['coaching title, primary sport, age groups', '/(coach)/coach-profile'],
  );
});
