/*
 * Checks which label a player's management status gets, and which of three photos wins: that of
 * the list, the session or the account.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type Account } from '@/core/api/records/account';
import { type PlayerProfile } from '@/core/api/records/player';
import { type AuthSession } from '@/core/session/authSession';

import { managementStatusLabel, newestOf } from './players';

const child = { id: 'child', full_name: 'Zara', is_self: false, has_login: false, profile_image_url: null };
const mother = { id: 'mother', full_name: 'Neha', is_self: true, has_login: true, profile_image_url: '/old' };

// The name 'constructor' is inherited by every plain object, so this case shows that the lookup
// must not find inherited keys. The label then depends on is_self and has_login, both false for
// the child.
test('who has no known status is managed by whoever signs in', () => {
  for (const [status, player, label] of [
    ['claim_pending', child, 'Account handover pending'],
    [undefined, mother, 'Self-managed'],
    ['constructor', child, 'Guardian-managed'],
  ] as const) {
    assert.equal(managementStatusLabel({ ...player, management_status: status } as PlayerProfile), label);
  }
});

test('each player is shown with their own newest photo, the login with that of the account', () => {
  const photoOf = (player: object, playerId: string, ofSession: string | null, account?: Partial<Account>) =>
    newestOf(
      player as PlayerProfile,
      { playerId, playerProfileImageUrl: ofSession } as AuthSession,
      account as Account | undefined,
    ).profile_image_url;

  // For the active player the photo of the session comes before that of the account.
  assert.equal(photoOf(mother, 'mother', '/new', { profile_image_url: '/old' }), '/new');
  assert.equal(photoOf(mother, 'mother', null, { profile_image_url: '/account' }), '/account');
  // An account without a photo, be it null or missing, replaces '/old' with null. Only where no
  // account is given does the listed photo stay.
  assert.equal(photoOf(mother, 'child', null, { profile_image_url: null }), null);
  assert.equal(photoOf(mother, 'child', null, {}), null);
  assert.equal(photoOf(mother, 'child', null), '/old');
  assert.equal(photoOf(child, 'child', null, { profile_image_url: '/account' }), null);
  // The child is neither the session's player nor the login, so '/new' must not appear on them.
  assert.equal(photoOf(child, 'mother', '/new', { profile_image_url: '/new' }), null);
});
