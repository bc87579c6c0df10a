import assert from 'node:assert/strict';
import { test } from 'node:test';

import { useVirtualTime } from '@/core/testing/virtualTime';

import { createSessionWorld, type Logins } from './testing/sessionWorld';

const logins: Logins = { asha: { role: 'guardian', players: [] } };

test('with tokens that live 70 seconds everything keeps working', async (t) => {
  const time = useVirtualTime(t);
  const { startAs, ask, requests } = createSessionWorld({ logins, lifetime: 70 });
  const app = await startAs('asha');
  for (let second = 0; second < 600; second += 5) {
    await ask('plans', app.getState().session!.accessToken);
    await time.pass(5000);
  }
  // Each is renewed once, a minute before its end.
  assert.equal(requests.filter((request) => request.startsWith('refresh')).length, 60);
});

test('a network that fails signs nobody out, and requests that are refused together renew the token once', async (t) => {
  const time = useVirtualTime(t);
  let isBroken = false;
  const { startAs, ask, requests } = createSessionWorld({
    logins,
    meet: async (what) => {
      if (what === 'refresh' && isBroken) throw new Error('out of reach');
    },
  });
  const app = await startAs('asha');
  isBroken = true;
  await time.pass(20 * 60_000);
  await assert.rejects(ask('plans', 'access 1'), { status: 401 });
  assert.equal(app.getState().session?.refreshToken, 'refresh 1');

  isBroken = false;
  await Promise.all([ask('plans', 'access 1'), ask('batches', 'access 1')]);
  assert.deepEqual(
    requests.filter((request) => request.startsWith('refresh')),
    ['refresh refresh 1'],
  );

  isBroken = true;
  await time.pass(845_000);
  isBroken = false;
  await time.pass(10_000);
  assert.equal(app.getState().session?.accessToken, 'access 3');
});

test('a token that is refused while it is fresh ends the login; one that ran out on its way does not', async (t) => {
  const time = useVirtualTime(t);
  const { startAs, replaceRefused } = createSessionWorld({
    logins,
    meet: async (what) => {
      if (what === 'refresh') await time.wait(100_000);
    },
  });
  const app = await startAs('asha');
  await time.pass(900_000);
  const replacement = replaceRefused('access 1', false);
  await time.pass(100_000);
  assert.equal(await replacement, 'access 2');

  assert.equal(await replaceRefused('access 1', false), 'access 2');
  assert.equal(await replaceRefused('access 2', false), undefined);
  assert.equal(app.getState().session, undefined);
});

test('new tokens that come too late, or for a login that has changed sides, are logged out', async (t) => {
  const time = useVirtualTime(t);
  const changing: Logins = { asha: { role: 'guardian', players: [] } };
  const { startAs, requests } = createSessionWorld({
    logins: changing,
    meet: async (what) => {
      if (what === 'refreshed') await time.wait(5000);
    },
  });
  const app = await startAs('asha');
  await time.pass(840_000);
  await app.signOut();
  await time.pass(5000);
  assert.deepEqual([app.getState().session, requests.at(-1)], [undefined, 'logout refresh 2']);

  await app.signIn('asha', 'secret');
  changing.asha!.role = 'coach';
  await time.pass(845_000);
  assert.deepEqual([app.getState().session, requests.at(-1)], [undefined, 'logout refresh 4']);
});
