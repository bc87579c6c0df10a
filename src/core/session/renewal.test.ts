/*
 * Runs logins through their token lifetimes on a virtual clock, against a session world whose
 * `meet` hook can hold up or fail what passes the network. Several cases turn on where the fault
 * strikes: failing the request stops a renewal before it arrives, while failing its answer leaves
 * the backend with new tokens that the app never saw. What the app then shows is compared with the
 * number of renewals or with the backend's own token records.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { authApi } from '@/core/api/authApi';
import { useVirtualTime } from '@/core/testing/virtualTime';
import { cast } from '@backend/seed/logins';

import { createSessionWorld } from './testing/sessionWorld';

const RENEWAL = 'POST /auth/refresh';

test('with tokens that live 70 seconds everything keeps working', async (t) => {
  const time = useVirtualTime(t);
  const { startAs, count } = createSessionWorld({ lifetime: 70 });
  const app = await startAs('guardian');
  // A token of 70 seconds is due once 60 are left, so every 10 seconds; 600 seconds make 60
  // renewals.
  for (let second = 0; second < 600; second += 5) {
    await authApi.me(app.getState().session!.accessToken);
    await time.pass(5000);
  }
  // Each is renewed once, a minute before its end.
  assert.equal(count(RENEWAL), 60);
});

test('a network that fails signs nobody out, and requests that are refused together renew the token once', async (t) => {
  const time = useVirtualTime(t);
  let isBroken = true;
  const { startAs, count } = createSessionWorld({
    meet: async (what) => {
      // The backend renews the tokens, and nobody hears of it.
      if (what === `answer to ${RENEWAL}` && isBroken) throw new Error('lost');
    },
  });
  const app = await startAs('guardian');
  const { accessToken } = app.getState().session!;
  // An hour outlasts the token while retries keep failing, with pauses that grow from 5 seconds to
  // at most 300.
  await time.pass(60 * 60_000);
  await assert.rejects(authApi.me(accessToken), { status: 0 });
  assert.equal(app.getState().session?.accessToken, accessToken);

  isBroken = false;
  // Read after the hour of failed retries, so that only the exchange shared by the two requests
  // below is counted.
  const attempts = count(RENEWAL);
  await Promise.all([authApi.me(accessToken), authApi.getDeletionPreview(accessToken).catch(() => undefined)]);
  assert.equal(count(RENEWAL), attempts + 1);

  isBroken = true;
  // With a lifetime of 900 seconds, the renewal fails at 840 and its first retry at 845. The
  // success above has reset the pause to 5 seconds, so the next retry, after 10 more, comes at 855
  // and gets through.
  await time.pass(845_000);
  const renewed = app.getState().session?.accessToken;
  isBroken = false;
  await time.pass(10_000);
  assert.notEqual(app.getState().session?.accessToken, renewed);
});

test('a token that is refused while it is fresh ends the login; one that ran out on its way does not', async (t) => {
  const time = useVirtualTime(t);
  let isOffline = true;
  const { startAs, replaceRefused } = createSessionWorld({
    meet: async (what) => {
      if (what === RENEWAL && isOffline) throw new Error('offline');
    },
  });
  const app = await startAs('guardian');
  const first = app.getState().session!.accessToken;
  await time.pass(900_000);
  isOffline = false;
  const second = await replaceRefused(first, false);
  assert.ok(second && second !== first);

  // The refused token is no longer the newest, so the current one is handed back without another
  // exchange. The same call with `second`, which is still fresh, ends the login.
  assert.equal(await replaceRefused(first, false), second);
  assert.equal(await replaceRefused(second, false), undefined);
  assert.equal(app.getState().session, undefined);
});

test('a new password ends the login at its next request', async (t) => {
  const time = useVirtualTime(t);
  const { startAs } = createSessionWorld();
  const app = await startAs('guardian');
  const { dev_reset_token } = await authApi.requestPasswordReset(cast.guardian.login.email);
  await authApi.confirmPasswordReset(dev_reset_token!, 'a new one');
  await assert.rejects(authApi.me(app.getState().session!.accessToken), { status: 401 });
  await time.pass(0);
  assert.equal(app.getState().session, undefined);
});

test('new tokens that come too late, or for a login that has changed sides, are logged out', async (t) => {
  const time = useVirtualTime(t);
  const { startAs, login, state } = createSessionWorld({
    meet: async (what) => {
      if (what === `answer to ${RENEWAL}`) await time.wait(5000);
    },
  });
  const app = await startAs('guardian');
  const isOut = () => !app.getState().session && state.tokens.every(({ is_revoked }) => is_revoked);
  await time.pass(840_000);
  await app.signOut();
  // The answer was held for 5 seconds, so it lands after the sign-out. No session matches its
  // refresh token any more, and the new tokens have to be revoked as well.
  await time.pass(5000);
  assert.ok(isOut());

  await app.signIn(...login('guardian'));
  // A coach has no place in the edition that a guardian uses, so the renewal at 840 seconds ends
  // the login once its answer arrives at 845.
  state.logins.find(({ id }) => id === cast.guardian.login.id)!.primary_role = 'coach';
  await time.pass(845_000);
  assert.ok(isOut());
});
