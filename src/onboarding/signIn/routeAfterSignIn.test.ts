import assert from 'node:assert/strict';
import { test } from 'node:test';

import { ApiError } from '@/core/api/client';
import { type AcademyMembership } from '@/core/api/records/staff';
import { readParams } from '@/core/navigation/address';
import { type AuthSession } from '@/core/session/authSession';
import { sessionOf, staffSession } from '@/core/session/testing/sessions';

import { routeAfterSignIn } from './routeAfterSignIn';

const memberships = [
  { academy_id: 'open', staff_status: 'active', onboarding_status: 'approved' },
  { academy_id: 'new', staff_status: 'active', onboarding_status: 'pending_review' },
  { academy_id: 'invited', staff_status: 'pending', onboarding_status: 'approved' },
] as AcademyMembership[];

const player = sessionOf('player');
const owner = staffSession('academy_owner');

const cases: [AuthSession, Record<string, string | string[]>, expected: unknown, madeActive?: string][] = [
  [
    player,
    { returnTo: 'adult-account-claim', inviteToken: ' t ' },
    { pathname: '/adult-account-claim', params: { token: 't' } },
  ],
  [player, { returnTo: 'adult-account-claim', inviteToken: ' ' }, '/(player)/home'],
  [player, { returnTo: 'adult-account-claim', inviteToken: ['t', 'u'] }, '/(player)/home'],
  [player, { returnTo: 'staff-activate', inviteToken: 't' }, '/(player)/home'],

  [
    owner,
    { returnTo: 'ownership-transfer', transferId: '7', inviteToken: 't', preferredAcademyId: 'open' },
    { pathname: '/ownership-transfer', params: { transferId: '7' } },
  ],
  [
    owner,
    { returnTo: 'ownership-transfer', inviteToken: 't' },
    { pathname: '/ownership-transfer', params: { token: 't' } },
  ],
  [owner, { returnTo: 'ownership-transfer' }, '/(coach)/home'],
  [owner, { preferredAcademyId: 'open', returnTo: 'staff-activate', inviteToken: 't' }, '/(coach)/home', 'open'],
  [owner, { preferredAcademyId: 'new' }, '/academy-under-review', 'new'],
  [
    owner,
    { preferredAcademyId: 'invited', returnTo: 'staff-activate', inviteToken: 't' },
    { pathname: '/staff-activate', params: { token: 't' } },
  ],
  [owner, { preferredAcademyId: 'out of reach' }, '/(coach)/home'],
  [staffSession('academy_owner', { academyOnboardingStatus: 'rejected' }), {}, '/academy-under-review'],
  [staffSession('coach', { academyStaffStatus: 'pending' }), {}, '/academy-under-review'],
  [staffSession('academy_owner', { academyOperationalStatus: 'closing' }), {}, '/(coach)/home'],
  [sessionOf('coach'), {}, '/(coach)/home'],
  [sessionOf('academy_owner'), {}, '/register'],
  [sessionOf('academy_owner', { formerAcademyOwner: true }), {}, '/account-settings'],
];

test('a sign-in leads on to what it interrupted, else to where the login begins', async () => {
  for (const [session, params, expected, madeActive] of cases) {
    const active: string[] = [];
    const told: string[] = [];
    const route = await routeAfterSignIn(session, readParams('/sign-in', params), {
      edition: session === player ? 'player' : 'partner',
      openAcademy: async (id, { isFit = () => true } = {}) => {
        if (id === 'out of reach') throw new ApiError('No network.', 0);
        const found = memberships.find((membership) => membership.academy_id === id && isFit(membership));
        if (found) active.push(id);
        return found;
      },
      tell: (_title, message) => told.push(message),
    });
    assert.deepEqual([route, active[0]], [expected, madeActive], JSON.stringify(params));
    const isFailed = params.preferredAcademyId === 'out of reach';
    assert.deepEqual(told, isFailed ? ['No network. You can switch to it under “More”.'] : []);
  }
});
