/*
 * Tests how a login changes its e-mail address or phone number and how it deletes itself. Each
 * test starts a backend of its own, signs in somebody from the cast and sends requests, then
 * compares the answers with the backend's state. An address changes in two steps, a request that
 * yields a code and a confirmation that uses it, while a number changes in one. Deletion is looked
 * at through its preview first, because the test needs the account alive for that.
 */
import assert from 'node:assert/strict';
import { type TestContext, test } from 'node:test';

import {
  type Account,
  type AccountDeletion,
  type ContactChangeRequest,
  type DeletionPreview,
} from '@/core/api/records/account';
import { academyId } from '@backend/seed/academies';
import { cast, PASSWORD } from '@backend/seed/logins';
import { playerId } from '@backend/seed/players';
import { testBackend } from '@backend/testing/testBackend';

/**
 * Signs in and binds the two steps of an address change to that token. The backend's own helpers
 * are passed on as well, so a test can still act as somebody else.
 */
async function accountOf(t: TestContext, who: keyof typeof cast) {
  const backend = await testBackend(t);
  const { access_token: token } = await backend.signIn(who);
  const { ask } = backend;
  return {
    ...backend,
    token,
    // The right password is the default, so a test names one only to be refused.
    request: (value: string, current_password = PASSWORD) =>
      ask<ContactChangeRequest>('POST /auth/contact-change/request', {
        token,
        body: { contact_type: 'email', value, current_password },
      }),
    // Takes the whole answer of `request` and sends back the code that came with it, unless
    // another code is given.
    confirm: ({ request_id, dev_verification_code }: ContactChangeRequest, code = dev_verification_code) =>
      ask<Account>('POST /auth/contact-change/confirm', { token, body: { request_id, code } }),
  };
}

test('an address changes with the newest code, and the answer may be asked for again', async (t) => {
  const { ask, token, request, confirm, state } = await accountOf(t, 'newcomer');
  const wrong = await request('new@example.com', 'not the password');
  // A wrong password is a 403 that does not refuse the token, so the app has no reason to renew
  // it.
  assert.deepEqual([wrong.status, wrong.refusesToken], [403, false]);
  assert.equal((await request(cast.player.login.email)).status, 409);
  // One's own present address does not count as taken; that of the player one line above does.
  assert.equal((await request(cast.newcomer.login.email)).status, 200);

  const { data: first } = await request('first@example.com');
  const { data: second } = await request('second@example.com');
  assert.equal(second.masked_destination, 's•••@example.com');
  // Leaves a pending password reset for the old address, which the change must clear away further
  // down.
  await ask('POST /auth/password-reset/request', { body: { identifier: cast.newcomer.login.email } });
  // The second request has replaced the first, so the earlier code is refused although no time has
  // passed.
  assert.equal((await confirm(first)).status, 422);
  // Confirms twice with the same code. The second round stands for an app that never got the first
  // answer, and it must get the same account instead of a refusal.
  for (const _ of ['answered', 'lost']) {
    const { data: account } = await confirm(second);
    assert.deepEqual([account.email, account.email_verified], ['second@example.com', true]);
  }
  assert.deepEqual(state.passwordResets, []);
  assert.equal((await ask('GET /auth/me', { token })).status, 200);
});

test('a code ends after ten minutes, after five wrong tries, and for everybody else', async (t) => {
  const { ask, signIn, request, confirm, clock } = await accountOf(t, 'newcomer');
  const { data: late } = await request('late@example.com');
  // Exactly ten minutes is already too late: the code is good for less than that.
  clock.advance({ minutes: 10 });
  assert.equal((await confirm(late)).status, 422);

  const { data: guessed } = await request('guessed@example.com');
  const { access_token: other } = await signIn('player');
  const body = { request_id: guessed.request_id, code: guessed.dev_verification_code };
  // The code is the right one here; it is refused because another login sends it.
  assert.equal((await ask('POST /auth/contact-change/confirm', { token: other, body })).status, 422);
  for (let tries = 0; tries < 5; tries += 1) assert.equal((await confirm(guessed, 'wrong')).status, 422);
  // Even the right code is refused once five wrong ones were tried, so guessing cannot go on until
  // it hits.
  assert.equal((await confirm(guessed)).status, 422);
});

test('a number changes at once, with the password and unless it is taken', async (t) => {
  const { ask, token, state } = await accountOf(t, 'player');
  const change = (phone: string, current_password = PASSWORD) =>
    ask<Account>('PATCH /auth/me/phone', { token, body: { phone, current_password } });
  assert.equal((await change('+919876543210', 'not the password')).status, 403);
  // Read from the state, so the test holds whatever number the seed gives her.
  const taken = state.logins.find(({ id }) => id === cast.mother.login.id)!.phone!;
  assert.equal((await change(taken)).status, 409);
  assert.equal((await change('+919876543210')).data.phone, '+919876543210');
  // Sending the same number again succeeds, since a login's own number is not taken by somebody
  // else.
  assert.equal((await change('+919876543210')).status, 200);
});

test('an account is deleted with all that is its own, and leaves the records of others whole', async (t) => {
  const { ask, signIn, state } = await testBackend(t);
  const { access_token: token } = await signIn('mother');
  const { access_token: owner } = await signIn('owner');
  const zara = state.players.find(({ id }) => id === playerId('Zara Kapoor'))!;
  // A second guardian for Zara is what keeps her profile whole below. Kabir gets none and is
  // deleted with the account.
  zara.guardian_ids.push(cast.guardian.login.id);
  const remove = (current_password: string, who = token) =>
    ask<AccountDeletion>('DELETE /auth/me', { token: who, body: { current_password, confirmation: 'DELETE' } });

  const { data: preview } = await ask<DeletionPreview>('GET /auth/me/deletion-preview', { token });
  assert.deepEqual([preview.can_delete, preview.managed_player_profile_count], [true, 2]);
  assert.equal((await remove('not the password')).status, 403);
  const { data } = await remove(PASSWORD);
  // Zara counts as affected too, as she loses one guardian, though her name stays.
  assert.deepEqual(data.affected_player_ids, ['Neha Kapoor', 'Zara Kapoor', 'Kabir Kapoor'].map(playerId));
  // Looks the player up anew at each call. A record that was removed would give undefined, so the
  // names below also prove that the records are still there.
  const nameOf = (name: string) => state.players.find(({ id }) => id === playerId(name))?.full_name;
  assert.deepEqual(['Neha Kapoor', 'Zara Kapoor', 'Kabir Kapoor'].map(nameOf), [
    'Deleted player',
    'Zara Kapoor',
    'Deleted player',
  ]);
  // The token was issued before the deletion and has not run out, yet it is refused from now on.
  assert.equal((await ask('GET /auth/me', { token })).refusesToken, true);
  const login = { identifier: cast.mother.login.email, password: PASSWORD };
  assert.equal((await ask('POST /auth/login', { body: login })).status, 401);
  // The owner's roster must still load after players in the state have lost their names.
  const roster = await ask(`GET /academies/${academyId('monsoon')}/enrollments`, { token: owner });
  assert.equal(roster.status, 200);

  // Who owns a running academy cannot leave; the complaint begins with the academy that stands in
  // the way.
  const blocked = await remove(PASSWORD, owner);
  assert.deepEqual([blocked.status, blocked.complaint?.startsWith('Monsoon')], [409, true]);
});

test('an application that was never approved goes with its owner', async (t) => {
  const { ask, signIn, state, operator } = await testBackend(t);
  const { access_token: token } = await signIn('ownerUnderReview');
  // Taken before the deletion, because its name is still needed afterwards to show that the
  // operator finds nothing to approve.
  const academy = state.academies.find(({ onboarding_status }) => onboarding_status === 'pending_review')!;
  const { data } = await ask<DeletionPreview>('GET /auth/me/deletion-preview', { token });
  assert.deepEqual([data.can_delete, data.blockers, data.owned_academies], [true, [], [academy.name]]);
  const body = { current_password: PASSWORD, confirmation: 'DELETE' };
  assert.equal((await ask('DELETE /auth/me', { token, body })).status, 200);
  assert.throws(() => operator.approve(academy.name), /handed in nothing/);
});
