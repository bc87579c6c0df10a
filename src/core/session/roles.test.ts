/*
 * Checks the role rules as tables: each row pairs a session with the answer expected for it, and a
 * loop puts the rows through one function. The sessions come from two helpers, one for staff of an
 * academy and one for a bare role, with single fields overridden to reach a certain branch. Rows
 * that differ in one field show which condition decides, and which one wins when two apply.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import {
  getInitialAuthenticatedRoute,
  getSessionCompatibilityError,
  hasAcademyPermission,
  hasApprovedAcademyAccess,
  isAcademyManager,
  isIndependentCoach,
} from './roles';
import { sessionOf, staffSession } from './testing/sessions';

// Rows with an academy pass through the approval check first. An owner whose academy is both
// closing and suspended fails it, and so lands on the review screen rather than the closure's. An
// empty academy id counts as none, which sends a coach home instead of to review.
test('the first screen follows from the role and the state of the academy', () => {
  for (const [session, expected] of [
    [staffSession('academy_owner'), '/(coach)/home'],
    [staffSession('academy_owner', { academyOperationalStatus: 'closing' }), '/academy-closure'],
    [staffSession('academy_admin', { academyOperationalStatus: 'closing' }), '/(coach)/home'],
    [staffSession('coach', { academyOperationalStatus: 'closing' }), '/(coach)/home'],
    [staffSession('academy_owner', { academyOperationalStatus: 'closed' }), '/academy-under-review'],
    [staffSession('academy_admin', { academyStaffStatus: 'pending' }), '/academy-under-review'],
    [staffSession('coach', { academyOnboardingStatus: 'rejected' }), '/academy-under-review'],
    // The closure's own screen is only for academies that are still approved.
    [
      staffSession('academy_owner', { academyOperationalStatus: 'closing', academyOnboardingStatus: 'suspended' }),
      '/academy-under-review',
    ],
    [sessionOf('coach'), '/(coach)/home'],
    [sessionOf('coach', { academyId: '' }), '/(coach)/home'],
    [sessionOf('academy_owner'), '/register'],
    [sessionOf('academy_owner', { formerAcademyOwner: true }), '/account-settings'],
    [sessionOf('academy_admin'), '/staff-activate'],
    [sessionOf('guardian'), '/welcome'],
  ] as const) {
    assert.equal(getInitialAuthenticatedRoute(session, 'partner'), expected);
  }
  // The edition is checked before anything else, so a coach who gets a home screen in the partner
  // edition is sent to the welcome screen here.
  assert.equal(getInitialAuthenticatedRoute(sessionOf('guardian'), 'player'), '/(player)/home');
  assert.equal(getInitialAuthenticatedRoute(sessionOf('coach'), 'player'), '/welcome');
});

test('an owner holds every permission, an administrator those given, a coach none', () => {
  // The text 'true' is truthy but not the boolean, and must grant nothing. The cast is needed to
  // get such a value past the type.
  const staffPermissions = { manage_plans: true, manage_tournaments: 'true' as unknown as boolean };
  for (const [session, key, expected] of [
    [staffSession('academy_owner'), 'manage_payout_account', true],
    [staffSession('academy_admin', { staffPermissions }), 'manage_plans', true],
    [staffSession('academy_admin', { staffPermissions }), 'manage_tournaments', false],
    [staffSession('academy_admin', { staffPermissions }), 'manage_payout_account', false],
    [staffSession('coach', { staffPermissions }), 'manage_plans', false],
    [sessionOf('academy_owner', { staffRole: 'academy_owner' }), 'manage_plans', false],
    [undefined, 'manage_plans', false],
  ] as const) {
    assert.equal(hasAcademyPermission(session, key), expected);
  }
});

test('without an academy, an empty id included, nobody has a place in one', () => {
  // The second session claims to be an owner by its staff role, which must count for nothing
  // without an academy id. It is still an independent coach, since that follows from the primary
  // role; a missing session isn't.
  for (const session of [undefined, sessionOf('coach', { academyId: '', staffRole: 'academy_owner' })]) {
    assert.equal(isAcademyManager(session), false);
    assert.equal(hasApprovedAcademyAccess(session), false);
    assert.equal(isIndependentCoach(session), session !== undefined);
  }
});

test('a login that the edition has no place for is told where it belongs', () => {
  for (const [session, edition, expected] of [
    [sessionOf('platform_admin'), 'player', /Kevrando Admin web portal/],
    [sessionOf('platform_admin'), 'partner', /Kevrando Admin web portal/],
    [sessionOf('guardian'), 'partner', /player account without active Partner access/],
    [sessionOf('employee'), 'partner', /player account without active Partner access/],
    [sessionOf('coach'), 'player', /Use the Partner app instead/],
    [sessionOf('academy_admin'), 'partner', /No active academy access/],
    [staffSession('academy_admin', { academyStaffStatus: 'inactive' }), 'partner', /^none$/],
    [sessionOf('coach'), 'partner', /^none$/],
    [sessionOf('player'), 'player', /^none$/],
  ] as const) {
    // A login that fits gives undefined, which becomes 'none' so that one pattern match serves
    // both outcomes. The inactive administrator gets 'none' too: only a missing academy id is an
    // error here, and the staff status is left to the route.
    assert.match(getSessionCompatibilityError(session, edition) ?? 'none', expected);
  }
});
