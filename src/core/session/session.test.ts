/*
 * Runs the session against a backend and a store held in the test, and checks what outlasts
 * sign-ins, sign-outs, restarts and lost connections. `createSessionWorld` gives the app, the
 * backend's `state` and the stored `texts`; its `meet` hook gets the name of a step, such as 'POST
 * /auth/login' or 'delete', and can hold it up or let it fail. Time is virtual: delays elapse only
 * as `time.pass` moves on, and `pass(0)` lets work that is due at once finish. Where something has
 * to go wrong, the flag that `meet` reads is set before the call to the app.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type ApiError } from '@/core/api/client';
import { notificationApi } from '@/core/api/notificationApi';
import { type RegistrationRequest } from '@/core/api/records/account';
import { type PlayerProfile } from '@/core/api/records/player';
import { useVirtualTime } from '@/core/testing/virtualTime';
import { cast, PASSWORD } from '@backend/seed/logins';
import { playerId } from '@backend/seed/players';

import { createSessionWorld } from './testing/sessionWorld';

const device = { expo_push_token: 'device', platform: 'android', app_variant: 'player' } as const;
const aarav = playerId('Aarav Iyer');
const rohan = playerId(cast.player.login.full_name);

test('who signs in is shown before the sign-in ends, as a login of its own, and comes back after a restart', async (t) => {
  const time = useVirtualTime(t);
  const { start, kill, login, texts, deeds, signInOf } = createSessionWorld();
  const first = start();
  await time.pass(0);
  assert.deepEqual(first.getState(), { session: undefined, login: 0, isLoading: false });

  const [identifier, password] = login('guardian');
  const signedIn = await first.signIn(` ${identifier} `, password);
  // Strict `equal` compares identity: what `signIn` answers is the very object in the state, and
  // it is there by the time the promise resolves.
  assert.equal(first.getState().session, signedIn);
  assert.deepEqual([signedIn.playerId, first.getState().login], [aarav, 1]);

  kill();
  const second = start();
  await time.pass(0);
  const stored = texts.get('kevrando.player.auth.session')!;
  // The count starts afresh with the new app, so the restored session is login 1 again, not 2.
  assert.deepEqual(second.getState(), { session: JSON.parse(stored), login: 1, isLoading: false });

  await second.signOut();
  await time.pass(0);
  assert.deepEqual([second.getState().session, texts.size], [undefined, 0]);
  assert.equal(signInOf(signedIn.accessToken), undefined);
  assert.deepEqual(deeds.slice(-2).toSorted(), ['clear traces', 'forget device']);
});

test('a login of the other edition is refused, logged out again, and leaves nothing behind', async (t) => {
  const time = useVirtualTime(t);
  const { start, login, state, texts } = createSessionWorld();
  const app = start();
  await time.pass(0);
  const before = app.getState();
  // The password is right, so a token exists before the role is refused. It has to be revoked, or
  // a login that nobody uses would stay open.
  await assert.rejects(app.signIn(...login('coach')), { status: 403, code: 'incompatible_app_role' });
  await time.pass(0);
  assert.deepEqual([state.tokens.at(-1)?.is_revoked, texts.size, app.getState()], [true, 0, before]);
});

test('of several who ask for a login, the last one gets it, and nobody hears of the others', async (t) => {
  const time = useVirtualTime(t);
  let isSlow = true;
  const { start, login, state } = createSessionWorld({
    meet: async (what) => {
      // Holds only the first sign-in: its answer comes at 5000 ms, while the second starts at 100
      // ms with `isSlow` off and isn't held. Passing another 5000 ms brings the clock to 5100,
      // past the late answer.
      if (what === 'answer to POST /auth/login' && isSlow) await time.wait(5000);
    },
  });
  const app = start();
  await time.pass(0);
  const late = assert.rejects(app.signIn(...login('guardian')), { name: 'OvertakenError' });
  await time.pass(100);
  isSlow = false;
  await app.signIn(...login('player'));
  await time.pass(5000);
  await late;
  assert.equal(app.getState().session?.playerId, rohan);
  assert.deepEqual(
    state.tokens.filter(({ is_revoked }) => !is_revoked).map(({ login_id }) => login_id),
    [cast.player.login.id],
  );
});

test('a sign-out without a connection reaches the backend later, also after a restart', async (t) => {
  const time = useVirtualTime(t);
  let isOffline = false;
  const { start, startAs, kill, state, returnToForeground } = createSessionWorld({
    meet: async (what) => {
      // Requests are named by method and path, so the slash picks them out; the store's 'write'
      // and 'delete' go on working offline.
      if (isOffline && what.includes('/')) throw new Error('offline');
    },
  });
  const { accessToken } = await signInAndRegister();
  async function signInAndRegister() {
    const app = await startAs('player');
    const session = app.getState().session!;
    await notificationApi.registerDevice(device, session.accessToken);
    isOffline = true;
    await app.signOut();
    return session;
  }
  await time.pass(60_000);
  // The app that signed out ends here, so the next one must learn from what was stored that the
  // backend has yet to be told.
  kill();
  const app = start();
  await time.pass(60_000);
  assert.deepEqual([app.getState().session, state.devices.length], [undefined, 1]);

  isOffline = false;
  returnToForeground();
  await time.pass(0);
  assert.deepEqual(state.devices, []);
  // A registration that was on its way comes too late.
  await assert.rejects(notificationApi.registerDevice(device, accessToken), { status: 401 });
});

test('signing out ends the login also while the store refuses to forget it', async (t) => {
  const time = useVirtualTime(t);
  let isLocked = true;
  const { startAs, texts, signInOf } = createSessionWorld({
    meet: async (what) => {
      if (what === 'delete' && isLocked) throw new Error('locked');
    },
  });
  const app = await startAs('guardian');
  const { accessToken } = app.getState().session!;
  await assert.rejects(app.signOut(), /locked/);
  await time.pass(0);
  // The caller hears of the failed deletion, yet the session has left the state and the backend no
  // longer knows the token.
  assert.deepEqual([app.getState().session, signInOf(accessToken)], [undefined, undefined]);

  isLocked = false;
  await time.pass(5000);
  assert.equal(texts.get('kevrando.player.auth.session'), undefined);
});

test('who has signed out stays so after a restart, also when the store has refused all but the note of it', async (t) => {
  const time = useVirtualTime(t);
  let refused: string[] = [];
  const { startAs, start, kill, texts } = createSessionWorld({
    meet: async (what) => {
      if (refused.includes(what)) throw new Error('locked');
    },
  });
  const app = await startAs('guardian');
  refused = ['write', 'delete'];
  await time.pass(850_000);
  // Writing works again and deleting doesn't, so the sign-out can still leave a note although it
  // can't remove the session.
  refused = ['delete'];
  await assert.rejects(app.signOut(), /locked/);
  // Reading this text alone would bring the login back after the restart.
  assert.notEqual(texts.get('kevrando.player.auth.session'), undefined);
  kill();
  time.forget();
  refused = [];
  const next = start();
  await time.pass(0);
  assert.equal(next.getState().session, undefined);
});

test('a claimed profile brings a login of its own, which ends the one before', async (t) => {
  const time = useVirtualTime(t);
  const { startAs, signInOf, tokensOf } = createSessionWorld();
  const app = await startAs('guardian');
  const before = app.getState();
  await assert.rejects(app.completePlayerAccountClaim(tokensOf('coach')), { status: 403 });
  assert.equal(app.getState(), before);

  await app.completePlayerAccountClaim(tokensOf('player'));
  await time.pass(0);
  assert.deepEqual([app.getState().session?.playerId, app.getState().login], [rohan, 2]);
  assert.equal(signInOf(before.session!.accessToken), undefined);
});

// With the first, the backend has made the change and only its answer is missing; with the second,
// the change is answered but the academies can't be loaded.
for (const lost of ['answer to POST /auth/me/become-coach', 'GET /staff/me/academies']) {
  test(`who becomes a coach, and never hears of it for want of "${lost}", stays signed in`, async (t) => {
    const time = useVirtualTime(t);
    let isLost = false;
    const { startAs } = createSessionWorld({
      edition: 'partner',
      meet: async (what) => {
        if (what === lost && isLost) throw new Error('lost');
      },
    });
    const app = await startAs('formerOwner');
    isLost = true;
    await assert.rejects(app.becomeIndependentCoach(), { status: 0 });
    isLost = false;
    await time.pass(900_000);
    assert.equal(app.getState().session?.primaryRole, 'coach');
  });
}

test('who becomes a coach stays signed in, but not after signing out meanwhile', async (t) => {
  const time = useVirtualTime(t);
  let isSlow = false;
  const { startAs, state } = createSessionWorld({
    edition: 'partner',
    meet: async (what) => {
      if (what === 'GET /staff/me/academies' && isSlow) await time.wait(3000);
    },
  });
  const app = await startAs('formerOwner');
  await app.becomeIndependentCoach();
  // Still login 1: the role changes within the login, unlike a claimed profile, which counts as a
  // new one.
  assert.deepEqual([app.getState().session?.primaryRole, app.getState().login], ['coach', 1]);

  isSlow = true;
  // Held for 3000 ms at the academies, this call is still under way when `signOut` ends the login.
  // It must be given up then, and not bring the session back.
  const late = assert.rejects(app.becomeIndependentCoach(), { name: 'OvertakenError' });
  await time.pass(0);
  await app.signOut();
  await time.pass(3000);
  await late;
  await assert.rejects(app.becomeIndependentCoach(), { status: 401, code: 'authentication_required' });
  assert.equal(app.getState().session, undefined);
  assert.equal(state.tokens.at(-1)?.is_revoked, true);
});

test('what comes for a login that has ended changes nothing for the next one', async (t) => {
  useVirtualTime(t);
  const { startAs, login } = createSessionWorld();
  const app = await startAs('guardian');
  const { accessToken } = app.getState().session!;
  await app.signOut();
  const session = await app.signIn(...login('player'));
  // These three calls carry the guardian's token although the player is signed in by now. The
  // token tells which login a change is meant for, and the identity check below shows that the
  // session wasn't even replaced by an equal one.
  await app.setActivePlayer({ id: aarav } as PlayerProfile, accessToken);
  await app.setAccountProfileImageUrl('/meera.jpg', accessToken);
  await app.completeAccountDeletion(accessToken);
  assert.equal(app.getState().session, session);

  await app.completeAccountDeletion(session.accessToken);
  assert.equal(app.getState().session, undefined);
});

const asha: RegistrationRequest = {
  full_name: 'Asha Rao',
  email: 'asha@example.com',
  phone: '+919876543210',
  password: 'first-serve',
  primary_role: 'player',
  terms_accepted: true,
  terms_version: '2026-08-14',
  privacy_notice_version: '2026-08-14',
};
// `lost` is the step that fails at first, `second` what the next attempt sends, and `expected` the
// status it fails with, if any. The account exists after the first attempt in all five cases. The
// same password lets the second go on, even with a corrected number or address; another password
// meets a 409.
for (const [name, lost, second, expected] of [
  ['whose answer was lost', 'answer to POST /auth/register', asha, undefined],
  ['whose first sign-in failed', 'POST /auth/login', asha, undefined],
  ['whose number is corrected', 'answer to POST /auth/register', { ...asha, phone: '+919876543211' }, undefined],
  ['whose address is corrected', 'POST /auth/login', { ...asha, email: 'asha.rao@example.com' }, undefined],
  ['of somebody else', 'POST /auth/login', { ...asha, password: 'guessed it' }, 409],
] as const) {
  test(`a registration ${name} ${expected ? 'stays taken' : 'goes on'}`, async (t) => {
    const time = useVirtualTime(t);
    let isLost = true;
    const { start, state } = createSessionWorld({
      meet: async (what) => {
        if (what === lost && isLost) throw new Error('lost');
      },
    });
    const app = start();
    await time.pass(0);
    const logins = state.logins.length;
    await assert.rejects(app.registerOrGoOn(asha), { status: 0 });
    isLost = false;
    const failure = await app.registerOrGoOn(second).then(
      () => undefined,
      (reason) => (reason as ApiError).status,
    );
    // One account more than before, not two: the second attempt creates none.
    assert.deepEqual([failure, state.logins.length], [expected, logins + 1]);
    assert.equal(Boolean(app.getState().session), !expected);
  });
}

for (const [who, edition, primary_role] of [
  ['player', 'player', 'player'],
  ['owner', 'partner', 'academy_owner'],
  ['independentCoach', 'partner', 'coach'],
] as const) {
  test(`who registers as ${primary_role} with a number and a password that others use gets no login of theirs`, async (t) => {
    const time = useVirtualTime(t);
    const { start, state } = createSessionWorld({ edition });
    const app = start();
    await time.pass(0);
    // Number and password fit a login of the seed, and the edition fits its role, so a plain
    // sign-in with them would succeed. A registration must not turn into one.
    const { phone } = state.logins.find(({ id }) => id === cast[who].login.id)!;
    await assert.rejects(app.registerOrGoOn({ ...asha, phone: phone!, password: PASSWORD, primary_role }), {
      code: 'phone_taken',
    });
    await time.pass(0);
    assert.equal(app.getState().session, undefined);
    // `every` also holds for an empty list: a login that was not opened counts the same as one
    // taken back.
    assert.ok(state.tokens.every(({ is_revoked }) => is_revoked));
  });
}
