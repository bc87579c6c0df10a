/*
 * Checks how tokens become a session: which academy is taken, which failed request keeps somebody
 * out, and what a new token leaves alone. Stubs that answer or reject stand in for the API.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type AuthTokens, type PrimaryRole } from '@/core/api/records/account';
import { type AcademyMembership } from '@/core/api/records/staff';

import { buildSession, tokenFields } from './buildSession';
import { sessionOf } from './testing/sessions';

/**
 * The cast hides the fields left out: without `expires_in`, `expiresAt` becomes NaN, which no test
 * here reads.
 */
const tokensOf = (primary_role: PrimaryRole) => ({ primary_role, access_token: 'access' }) as AuthTokens;
const outOfReach = () => Promise.reject(new Error('out of reach'));

test('a session works in the academy it had while it is active there, else in the first active one', async () => {
  for (const [statuses, replaced, expected] of [
    [['inactive', 'active', 'active'], undefined, 'academy 1'],
    [['inactive', 'active', 'active'], 'academy 2', 'academy 2'],
    [['inactive', 'active', 'active'], 'academy 0', 'academy 1'],
    [['pending', 'inactive'], 'academy 1', 'academy 0'],
    [[], 'academy 0', undefined],
  ] as const) {
    // The index names the academy. After 'academy 0', now inactive, the first active one is
    // 'academy 1'; with none active, the first of the list is taken, whatever came before.
    const academies = statuses.map((staff_status, index) => ({ academy_id: `academy ${index}`, staff_status }));
    const listMyAcademies = async () => academies as AcademyMembership[];
    const sources = { playerApi: { listMine: outOfReach }, staffApi: { listMyAcademies }, now: Date.now };
    const session = await buildSession(tokensOf('academy_admin'), sources, sessionOf('coach', { academyId: replaced }));
    assert.equal(session.academyId, expected);
  }
});

test('without a list of players one gets in, without a list of academies one does not', async () => {
  const sources = {
    playerApi: { listMine: outOfReach },
    staffApi: { listMyAcademies: outOfReach },
    now: Date.now,
  };
  // The rejection is caught while building, so the session comes back without player fields.
  assert.equal((await buildSession(tokensOf('guardian'), sources)).playerId, undefined);
  await assert.rejects(buildSession(tokensOf('coach'), sources), /out of reach/);
});

test('a new token that says nothing of an academy given away leaves that as it was', () => {
  const session = sessionOf('academy_owner', { formerAcademyOwner: true });
  for (const [former_academy_owner, expected] of [
    [undefined, true],
    [false, false],
  ] as const) {
    const tokens = { ...tokensOf('academy_owner'), former_academy_owner };
    // An undefined value adds no key, so the spread keeps true; false is a real answer and
    // overwrites it.
    assert.equal({ ...session, ...tokenFields(tokens, 0) }.formerAcademyOwner, expected);
  }
});
