import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type PlayerProfile } from '@/core/api/records/player';
import { useVirtualTime } from '@/core/testing/virtualTime';

import { sessionOf } from './testing/sessions';
import { createSessionWorld, type Logins } from './testing/sessionWorld';

const logins: Logins = { asha: { role: 'guardian', players: [] } };

for (const [name, secondsLeft, expected] of [
  ['is renewed before it is shown when it soon runs out', 59, ['access 2']],
  ['is shown at once when it lasts, and renewed in time', 61, ['access 1', 'access 2']],
] as const) {
  test(`a stored session ${name}`, async (t) => {
    const time = useVirtualTime(t);
    const { startAs, start } = createSessionWorld({ logins });
    (await startAs('asha')).stop();
    await time.pass((900 - secondsLeft) * 1000);

    const app = start();
    const shown: unknown[] = [];
    app.subscribe(() => {
      const { session, isLoading } = app.getState();
      if (!isLoading) shown.push(session?.accessToken);
    });
    await time.pass(999);
    assert.deepEqual(shown, expected.slice(0, 1));
    await time.pass(1);
    assert.deepEqual(shown, expected);
  });
}

test('a token that lives for 40 days is renewed when these have passed, not before', async (t) => {
  const time = useVirtualTime(t);
  const DAY = 86_400_000;
  const { startAs, requests } = createSessionWorld({ logins, lifetime: (40 * DAY) / 1000 });
  await startAs('asha');
  await time.pass(39 * DAY);
  assert.ok(!requests.includes('refresh refresh 1'));
  await time.pass(DAY);
  assert.ok(requests.includes('refresh refresh 1'));
});

test('a store that answers late starts the app signed out, and what it held gives way to who signs in', async (t) => {
  const time = useVirtualTime(t);
  const { start, texts, requests } = createSessionWorld({
    logins,
    meet: async (what) => {
      if (what === 'read') await time.wait(6000);
    },
  });
  // Found after two reads, where earlier versions kept it.
  texts.set('kevrando.auth.session', JSON.stringify(sessionOf('player')));
  const app = start();
  await time.pass(7999);
  assert.equal(app.getState().isLoading, true);
  await time.pass(1);
  assert.equal(app.getState().isLoading, false);
  assert.match(requests.at(-1)!, /^Auth session restoration timed out/);

  const session = await app.signIn('asha', 'secret');
  await time.pass(10_000);
  assert.equal(app.getState().session, session);
  assert.equal(texts.get('kevrando.player.auth.session'), JSON.stringify(session));
});

test('who comes back to the app finds done at once what had failed', async (t) => {
  const time = useVirtualTime(t);
  let broken = '';
  const { startAs, returnToForeground } = createSessionWorld({
    logins: { asha: { role: 'guardian', players: [{ id: 'asha' }, { id: 'dev' }] } },
    meet: async (what) => {
      if (what === broken) throw new Error(`no ${what}`);
    },
  });
  const app = await startAs('asha');
  const afterReturn = async () => {
    broken = '';
    returnToForeground();
    await time.pass(0);
    return app.getState().session!;
  };

  broken = 'write';
  await assert.rejects(app.setActivePlayer({ id: 'dev' } as PlayerProfile));
  assert.equal(app.getState().session?.playerId, 'asha');
  assert.equal((await afterReturn()).playerId, 'dev');

  broken = 'refresh';
  await time.pass(845_000);
  assert.equal(app.getState().session?.accessToken, 'access 1');
  assert.equal((await afterReturn()).accessToken, 'access 2');
});
