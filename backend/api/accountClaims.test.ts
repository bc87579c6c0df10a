/*
 * Tests how a guardian hands the profile of a grown-up player over to that player. The guardian
 * invites, the player opens the link, verifies an e-mail address and a phone number, shows a proof
 * of identity if the operator asks for one, and accepts with a password. The steps of the player
 * go by the token of the newest claim, which the helpers read from the backend's state. The tests
 * follow this path and leave it at different points, to see what is refused and what remains.
 */
import assert from 'node:assert/strict';
import { type TestContext, test } from 'node:test';

import { type DeletionPreview } from '@/core/api/records/account';
import {
  type AcceptedAccountClaim,
  type AccountClaim,
  type AccountClaimPreview,
} from '@/core/api/records/accountClaim';
import { type PlayerProfile } from '@/core/api/records/player';
import { cast, PASSWORD } from '@backend/seed/logins';
import { playerId } from '@backend/seed/players';
import { testBackend } from '@backend/testing/testBackend';

const contacts = { email: 'jacob@example.com', phone: '+919812345678' };
const consent = { terms_accepted: true, terms_version: '2026-08-14', privacy_notice_version: '2026-08-14' };
/**
 * Four base64 letters make a tiny file that is accepted; one test swaps in a content that is too
 * large.
 */
const evidence = {
  file_name: 'id.jpg',
  content_type: 'image/jpeg',
  file_base64: 'AAAA',
  document_type: 'government_id',
  privacy_notice_version: '2026-08-14',
};
const jacob = playerId('Jacob Varghese');

/**
 * Starts a backend with Jacob's guardian signed in and gives the tests short names for both sides
 * of the handover.
 */
async function handover(t: TestContext) {
  const backend = await testBackend(t);
  const { ask, state, signIn } = backend;
  const { access_token: guardian } = await signIn('guardianOfAdult');
  // The token is looked up at the time of the call, so it follows a resend or a new invitation.
  // The body is spread after it, which lets a test send an older token instead. Without a bearer
  // the request comes from somebody who is not signed in.
  const step = <Answer = AccountClaimPreview>(name: string, body: object = {}, bearer?: string) =>
    ask<Answer>(`POST /auth/player-account-claims/${name}`, {
      token: bearer,
      body: { token: state.accountClaims.at(-1)!.token, ...body },
    });
  return {
    ...backend,
    guardian,
    step,
    // Undefined falls back to the default, so a test can pass it for the token and still name
    // another player.
    invite: (changes = {}, token = guardian, player = jacob) =>
      ask<AccountClaim>(`POST /players/${player}/account-claims`, { token, body: { ...contacts, ...changes } }),
    accept: (password: string, bearer?: string) =>
      step<AcceptedAccountClaim>('accept', { ...consent, password, adult_identity_confirmed: true }, bearer),
    // The order counts: phone_code is read for the last step, and it takes the request before it
    // to put one there.
    verifyContacts: async () => {
      await step('verify-email');
      await step('phone/request');
      await step('phone/confirm', { code: state.accountClaims.at(-1)!.phone_code!.digits });
    },
  };
}

test('nobody takes a profile along that is being handed over', async (t) => {
  const { ask, invite, guardian } = await handover(t);
  const preview = async () => (await ask<DeletionPreview>('GET /auth/me/deletion-preview', { token: guardian })).data;
  // Without an invitation, the profile would be deleted together with the guardian's account.
  assert.ok((await preview()).deleted_data_categories.some((text) => text.includes('Jacob Varghese')));
  const isInTheWay = async () => (await preview()).blockers.some((text) => text.startsWith('Jacob Varghese'));
  const { data: claim } = await invite();
  // An open invitation turns that round: the profile now blocks the deletion of the account, and
  // below that of the profile itself.
  assert.deepEqual([await isInTheWay(), (await preview()).can_delete], [true, false]);
  const deletion = { current_password: PASSWORD, confirmation: 'DELETE' };
  assert.equal((await ask(`DELETE /players/${jacob}`, { token: guardian, body: deletion })).status, 409);
  await ask(`POST /player-account-claims/${claim.id}/cancel`, { token: guardian });
  // Cancelling is enough to lift the block.
  assert.equal(await isInTheWay(), false);
});

test('only the primary guardian invites a grown-up player, with contacts that are the player’s', async (t) => {
  const { ask, signIn, invite, guardian, state } = await handover(t);
  const { access_token: mother } = await signIn('mother');
  const { email } = cast.owner.login;
  // Zara is one of the mother's players, but this invitation is refused all the same.
  assert.equal((await invite({}, mother, playerId('Zara Kapoor'))).status, 403);
  // An address that is the guardian's own is no contact of the player, and neither is that of an
  // academy's owner. The address of a player's login is accepted in a later test.
  assert.equal((await invite({ email: cast.guardianOfAdult.login.email })).status, 409);
  assert.equal((await invite({ email })).status, 409);
  // Being among the guardians is not enough: she is added behind the first one and is still
  // refused.
  state.players.find(({ id }) => id === jacob)!.guardian_ids.push(cast.mother.login.id);
  assert.equal((await invite({}, mother)).status, 403);

  const { data: claim } = await invite();
  assert.deepEqual([claim.status, claim.email_verified, claim.phone_verified], ['pending_acceptance', false, false]);
  // A profile has one open invitation at a time, so a second one has to wait until this one ends.
  assert.equal((await invite()).status, 409);
  const profiles = await ask<PlayerProfile[]>('GET /players/me', { token: guardian });
  assert.equal(profiles.data.find(({ id }) => id === jacob)?.management_status, 'claim_pending');
  // The second guardian cannot touch the invitation either, although she is listed on the profile.
  for (const act of ['resend', 'cancel']) {
    assert.equal((await ask(`POST /player-account-claims/${claim.id}/${act}`, { token: mother })).status, 403);
  }
});

test('a new link makes the old one unknown, and an ended one takes no further step', async (t) => {
  const { ask, invite, guardian, step, clock, state } = await handover(t);
  const { data: claim } = await invite();
  // Kept before the resend, because afterwards the newest claim carries another token.
  const { token: old } = state.accountClaims.at(-1)!;
  await ask(`POST /player-account-claims/${claim.id}/resend`, { token: guardian });
  assert.equal((await step('preview', { token: old })).status, 404);
  // Sent without a token of its own, so `step` uses the new one.
  assert.equal((await step('preview')).data.masked_email, 'j•••@example.com');

  assert.equal((await step('decline')).data.status, 'cancelled');
  // An ended invitation can still be looked at, which lets the app say what became of it. Going on
  // with it is a conflict.
  assert.equal((await step('preview')).data.status, 'cancelled');
  assert.equal((await step('verify-email')).status, 409);
  // Declining frees the profile for another invitation, which then runs out untouched within the
  // eight days.
  assert.equal((await invite()).status, 200);
  clock.advance({ days: 8 });
  assert.equal((await step('preview')).data.status, 'expired');
  assert.equal((await step('decline')).status, 409);
});

test('nobody keeps a proof of identity whose invitation was declined', async (t) => {
  const { invite, verifyContacts, step, operator, state } = await handover(t);
  await invite();
  // Has to come before the upload, as the proof is only handed in when the operator wants one.
  operator.askForEvidence('Jacob');
  await verifyContacts();
  // Counted before the upload, so the same number at the end means that the file is gone again.
  const files = state.files.length;
  assert.equal((await step('evidence', evidence)).status, 200);
  await step('decline');
  assert.equal(state.files.length, files);
});

test('the profile becomes the player’s alone, once, by both contacts and a password', async (t) => {
  const { ask, invite, accept, verifyContacts, state, signIn } = await handover(t);
  await invite();
  // Too early: neither contact is verified yet. The refusal does not use the invitation up, as the
  // same call succeeds below.
  assert.equal((await accept('a new password')).status, 409);
  await verifyContacts();
  const { data } = await accept('a new password');
  assert.equal(data.player_id, jacob);
  // A second acceptance is a conflict, even with the password that has just been set.
  assert.equal((await accept('a new password')).status, 409);
  // The tokens of the acceptance sign the player in directly. The new account sees one profile,
  // marked as its own and with the invited address.
  const { data: own } = await ask<PlayerProfile[]>('GET /players/me', { token: data.tokens.access_token });
  assert.deepEqual(
    own.map(({ id, is_self, email }) => [id, is_self, email]),
    [[jacob, true, contacts.email]],
  );
  const { access_token: guardian } = await signIn('guardianOfAdult');
  // With the handover the guardian loses sight of the profile's claims.
  assert.equal((await ask(`GET /players/${jacob}/account-claims`, { token: guardian })).status, 403);
  assert.equal(state.notifications.at(-1)?.login_id, cast.guardianOfAdult.login.id);
});

test('who has an account accepts with that one and its password, after a review that was asked for', async (t) => {
  const { invite, accept, verifyContacts, step, signIn, operator, state } = await handover(t);
  const { email } = cast.player.login;
  await invite({ email });
  operator.askForEvidence('Jacob');
  // The proof is wanted, but the contacts have to be verified first.
  assert.equal((await step('evidence', evidence)).status, 409);
  await verifyContacts();
  // Base64 writes 3 bytes as 4 letters. One byte more than 8 MiB is 8,388,609 bytes, or 2,796,203
  // groups of three, so 11,184,812 letters are the smallest content over the limit.
  const tooLarge = { ...evidence, file_base64: 'A'.repeat(4 * Math.ceil((8 * 1024 * 1024 + 1) / 3)) };
  assert.equal((await step('evidence', tooLarge)).status, 413);
  assert.equal((await step('evidence', evidence)).data.status, 'under_review');
  // Includes the proof, so approving it must bring the count down by one: the file is not kept
  // after the decision.
  const files = state.files.length;
  operator.approveEvidence('Jacob');
  assert.equal(state.files.length, files - 1);

  const { access_token: stranger } = await signIn('newcomer');
  const { access_token: invited } = await signIn('player');
  // The invited address belongs to an account. So it takes a sign-in, by that very account, and
  // its password; the three refusals each lack one of these, and none of them spoils the
  // invitation for the last line.
  assert.equal((await accept(PASSWORD)).status, 403);
  assert.equal((await accept(PASSWORD, stranger)).status, 403);
  assert.equal((await accept('not the password', invited)).status, 403);
  assert.equal((await accept(PASSWORD, invited)).status, 200);
});

test('the address alone finds the account of who is invited, and nobody else’s number gets in', async (t) => {
  const { invite, accept, verifyContacts, step, state } = await handover(t);
  // The live record from the state, so giving it another number below changes what the backend
  // finds.
  const stranger = state.logins.find(({ id }) => id === cast.player.login.id)!;
  const { phone } = stranger;
  // The invited address is not the player's here, so the number alone must not lead to that
  // account.
  assert.match((await invite({ phone })).complaint!, /^This mobile number belongs to another/);
  assert.equal((await invite()).status, 200);
  await verifyContacts();
  // Somebody else takes the number after it was verified, which is why accepting has to check it
  // again.
  stranger.phone = contacts.phone;
  // Still false, because an existing account is looked for by the address.
  assert.equal((await step('preview')).data.has_existing_account, false);
  assert.match((await accept('a new password')).complaint!, /^Your mobile number belongs to another/);
  // The refused acceptance must leave the profile without a login.
  assert.equal(state.players.find(({ id }) => id === jacob)?.login_id, null);
});

test('of two own profiles the one that was never used goes, and either of two others can be deleted', async (t) => {
  const { ask, invite, accept, verifyContacts, signIn, state } = await handover(t);
  const own = async (token: string) =>
    (await ask<PlayerProfile[]>('GET /players/me', { token })).data.map(({ full_name }) => full_name);
  // The whole handover to somebody who has an account: invite by its address, verify, sign in,
  // accept. It returns the new access token.
  const takeOver = async (who: 'player' | 'newcomer', player = jacob) => {
    assert.equal((await invite({ email: cast[who].login.email }, undefined, player)).status, 200);
    await verifyContacts();
    const { access_token } = await signIn(who);
    return (await accept(PASSWORD, access_token)).data.tokens.access_token;
  };
  const { access_token: newcomer } = await signIn('newcomer');
  // A profile that is created and never used. It gives way to the one taken over, so only Jacob is
  // left.
  const self = { full_name: cast.newcomer.login.full_name, gender: 'female', date_of_birth: '1990-01-01' };
  await ask('POST /players', { token: newcomer, body: self });
  assert.deepEqual(await own(await takeOver('newcomer')), ['Jacob Varghese']);

  state.accountClaims = [];
  const player = await takeOver('player', playerId('Anna Varghese'));
  // This player's own profile stays, unlike the newcomer's, and both are listed.
  assert.deepEqual(await own(player), ['Rohan Kulkarni', 'Anna Varghese']);
  const remove = async (name: string) =>
    (
      await ask(`DELETE /players/${playerId(name)}`, {
        token: player,
        body: { current_password: PASSWORD, confirmation: 'DELETE' },
      })
    ).status;
  assert.equal(await remove('Rohan Kulkarni'), 200);
  // The list is read before the deletion is tried, as the elements are awaited in order. One of
  // the two could go, but the last one left cannot.
  assert.deepEqual([await own(player), await remove('Anna Varghese')], [['Anna Varghese'], 409]);
});
