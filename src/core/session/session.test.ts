import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type PlayerProfile } from '@/core/api/records/player';
import { useVirtualTime } from '@/core/testing/virtualTime';

import { createSessionWorld, type Logins } from './testing/sessionWorld';

const logins: Logins = {
  asha: { role: 'guardian', players: [{ id: 'dev' }, { id: 'asha' }] },
  ben: { role: 'player', players: [{ id: 'ben' }, { id: 'asha' }] },
  meera: { role: 'coach', academies: [] },
};

test('who signs in is shown before the sign-in ends, as a login of its own, and comes back after a restart', async (t) => {
  const time = useVirtualTime(t);
  const { start, requests, texts } = createSessionWorld({ logins });
  const first = start();
  await time.pass(0);
  assert.deepEqual(first.getState(), { session: undefined, login: 0, isLoading: false });

  const signedIn = await first.signIn(' asha ', 'secret');
  assert.equal(first.getState().session, signedIn);
  assert.deepEqual([signedIn.playerId, first.getState().login], ['dev', 1]);

  first.stop();
  const second = start();
  await time.pass(0);
  const stored = texts.get('kevrando.player.auth.session')!;
  assert.deepEqual(second.getState(), { session: JSON.parse(stored), login: 1, isLoading: false });

  await second.signOut();
  assert.deepEqual([second.getState().session, texts.size], [undefined, 0]);
  await time.pass(0);
  assert.deepEqual(requests.slice(-3), [
    'forget device',
    `unregister device with ${signedIn.accessToken}`,
    'logout refresh 1',
  ]);
});

test('a login of the other edition is refused, logged out again, and leaves nothing behind', async (t) => {
  const time = useVirtualTime(t);
  const { start, requests, texts } = createSessionWorld({ logins });
  const app = start();
  await time.pass(0);
  const before = app.getState();
  await assert.rejects(app.signIn('meera', 'secret'), { status: 403, code: 'incompatible_app_role' });
  assert.deepEqual([requests.at(-1), texts.size, app.getState()], ['logout refresh 1', 0, before]);
});

test('signing out ends the login and its notifications, also while the store refuses to forget it', async (t) => {
  const time = useVirtualTime(t);
  let isLocked = true;
  const { startAs, requests } = createSessionWorld({
    logins,
    meet: async (what) => {
      if (what === 'delete' && isLocked) throw new Error('locked');
    },
  });
  const app = await startAs('asha');
  await assert.rejects(app.signOut(), /locked/);
  await time.pass(0);
  assert.deepEqual(requests.slice(-2), ['unregister device with access 1', 'logout refresh 1']);

  isLocked = false;
  await time.pass(2000);
  assert.equal(app.getState().session, undefined);
});

test('a claimed profile brings a login of its own, which ends the one before', async (t) => {
  const time = useVirtualTime(t);
  const { startAs, requests, world } = createSessionWorld({ logins });
  const app = await startAs('asha');
  const before = app.getState();
  await assert.rejects(app.completePlayerAccountClaim(await world.authApi.login('meera', '')), { status: 403 });
  assert.equal(app.getState(), before);

  await app.setActivePlayer({ id: 'asha' } as PlayerProfile);
  await app.completePlayerAccountClaim(await world.authApi.login('ben', ''));
  assert.deepEqual([app.getState().session?.playerId, app.getState().login], ['asha', 2]);
  await time.pass(0);
  assert.deepEqual(
    requests.filter((request) => request.startsWith('logout')),
    ['logout refresh 1'],
  );
});

test('who becomes a coach stays signed in, but not after signing out meanwhile', async (t) => {
  const time = useVirtualTime(t);
  let isSlow = false;
  const { startAs, requests } = createSessionWorld({
    edition: 'partner',
    logins: { owner: { role: 'academy_owner', academies: [] } },
    meet: async (what) => {
      if (what === 'academies' && isSlow) await time.wait(3000);
    },
  });
  const app = await startAs('owner');
  await app.becomeIndependentCoach();
  assert.deepEqual([app.getState().session?.primaryRole, app.getState().login], ['coach', 1]);

  isSlow = true;
  const late = assert.rejects(app.becomeIndependentCoach(), { status: 401, code: 'authentication_required' });
  await time.pass(0);
  await app.signOut();
  await time.pass(3000);
  await late;
  assert.equal(app.getState().session, undefined);
  assert.equal(requests.at(-1), 'logout refresh 3');
});

test('a deleted account is forgotten only together with its notifications', async (t) => {
  useVirtualTime(t);
  let isLocked = true;
  const { startAs } = createSessionWorld({
    logins,
    meet: async (what) => {
      if (what === 'forget device' && isLocked) throw new Error('locked');
    },
  });
  const app = await startAs('asha');
  await assert.rejects(app.completeAccountDeletion(), /locked/);
  assert.ok(app.getState().session);
  isLocked = false;
  await app.completeAccountDeletion();
  assert.equal(app.getState().session, undefined);
});
