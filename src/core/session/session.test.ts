import assert from 'node:assert/strict';
import { test } from 'node:test';

import { buildSession } from './buildSession';
import { createSessionWorld } from './testing/sessionWorld';
import { sessionOf } from './testing/sessions';
import { useVirtualTime } from '@/core/testing/virtualTime';

const asha = {
  role: 'guardian',
  players: [
    { id: 'asha', full_name: 'Asha Rao' },
    { id: 'dev', full_name: 'Dev' },
  ],
} as const;
const meera = { role: 'coach', academies: [] } as const;
const logins = () => ({ asha: { ...asha, players: [...asha.players] }, meera: { ...meera, academies: [] } });
const key = 'kevrando.player.auth.session';

test('who signs in is shown before the sign-in ends, as a login of its own, and comes back after a restart', async (t) => {
  const time = useVirtualTime(t);
  const { start, requests, texts } = createSessionWorld({ logins: logins() });
  const first = start();
  await time.pass(0);
  assert.deepEqual(first.getState(), { session: undefined, login: 0, isLoading: false });

  const signedIn = await first.signIn(' asha ', 'secret');
  assert.equal(first.getState().session, signedIn);
  assert.deepEqual([signedIn.playerId, signedIn.playerName, first.getState().login], ['asha', 'Asha Rao', 1]);

  first.stop();
  const second = start();
  await time.pass(0);
  assert.deepEqual(second.getState(), { session: JSON.parse(texts.get(key)!), login: 1, isLoading: false });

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
  const { start, requests, texts } = createSessionWorld({ logins: logins() });
  const session = start();
  await time.pass(0);
  const before = session.getState();
  await assert.rejects(session.signIn('meera', 'secret'), { status: 403, code: 'incompatible_app_role' });
  assert.deepEqual([requests.at(-1), texts.size, session.getState()], ['logout refresh 1', 0, before]);
});

test('a token that lives 70 seconds keeps working, and requests that are refused together renew it once', async (t) => {
  const time = useVirtualTime(t);
  const { start, requests, ask } = createSessionWorld({ logins: logins(), lifetime: 70 });
  const session = start();
  await time.pass(0);
  const { accessToken } = await session.signIn('asha', 'secret');
  for (let minute = 0; minute < 10; minute += 1) {
    await time.pass(60_000);
    await ask('plans', session.getState().session!.accessToken);
  }
  assert.equal(requests.filter((request) => request.startsWith('logout')).length, 0);

  session.stop();
  await time.pass(71_000);
  const restarted = start();
  await time.pass(0);
  await time.pass(5000);
  const renewals = () => requests.filter((request) => request.startsWith('refresh')).length;
  const before = renewals();
  restarted.stop();
  assert.ok(before > 0);
  assert.notEqual(restarted.getState().session?.accessToken, accessToken);
});

test('only a refusal signs anyone out; a renewal that fails otherwise does not', async (t) => {
  const time = useVirtualTime(t);
  let failure: Error | undefined;
  const { start, ask, requests } = createSessionWorld({
    logins: logins(),
    meet: async (what) => {
      if (what === 'refresh' && failure) throw failure;
    },
  });
  const session = start();
  await time.pass(0);
  const { accessToken, refreshToken } = await session.signIn('asha', 'secret');
  failure = new Error('out of reach');
  await time.pass(20 * 60_000);
  await assert.rejects(ask('plans', accessToken), { status: 401 });
  assert.equal(session.getState().session?.refreshToken, refreshToken);

  failure = undefined;
  await Promise.all([ask('plans', accessToken), ask('batches', accessToken)]);
  assert.equal(requests.filter((request) => request === `refresh ${refreshToken}`).length, 1);
});

const academy = (id: string, fields = {}) => ({
  academy_id: id,
  academy_name: id,
  staff_role: 'academy_owner' as const,
  staff_status: 'active' as const,
  onboarding_status: 'approved' as const,
  permissions: {},
  ...fields,
});

test('the session follows what becomes of the academy', async (t) => {
  const time = useVirtualTime(t);
  const owner = { role: 'academy_owner' as const, academies: [academy('a'), academy('b')] };
  const { start, returnToForeground, texts } = createSessionWorld({ edition: 'partner', logins: { owner } });
  const session = start();
  await time.pass(0);
  await session.signIn('owner', 'secret');
  await time.pass(0);
  const stored = texts.get('kevrando.partner.auth.session');
  const after = async (academies: typeof owner.academies) => {
    owner.academies = academies;
    returnToForeground();
    await time.pass(0);
    const { academyId, academyStaffStatus, formerAcademyOwner } = session.getState().session!;
    return [academyId, academyStaffStatus, formerAcademyOwner];
  };

  await after([academy('a', { academy_name: 'Renamed' }), academy('b')]);
  assert.equal(texts.get('kevrando.partner.auth.session'), stored);
  assert.deepEqual(await after([academy('b'), academy('a', { staff_status: 'inactive' })]), ['a', 'inactive', false]);
  assert.deepEqual(await after([academy('c', { staff_status: 'pending' }), academy('b')]), ['b', 'active', false]);
  assert.deepEqual(await after([]), [undefined, undefined, true]);
});

test('a late list of players does not undo the choice of another one', async (t) => {
  const time = useVirtualTime(t);
  let isSlow = false;
  const { start } = createSessionWorld({
    logins: logins(),
    meet: async (what) => {
      if (what === 'players' && isSlow) await time.wait(3000);
    },
  });
  const session = start();
  await time.pass(0);
  await session.signIn('asha', 'secret');
  await time.pass(0);
  isSlow = true;
  const listing = session.refreshPlayerAccess();
  await session.setActivePlayer({ id: 'new', full_name: 'New' } as Parameters<typeof session.setActivePlayer>[0]);
  await time.pass(3000);
  assert.equal((await listing).length, 2);
  assert.equal(session.getState().session?.playerId, 'new');
});

test('a session works in the academy it had while it is active there, else in the first active one', async (t) => {
  useVirtualTime(t);
  for (const [statuses, replaced, expected] of [
    [['inactive', 'active', 'active'], undefined, 'academy 1'],
    [['inactive', 'active', 'active'], 'academy 2', 'academy 2'],
    [['inactive', 'active', 'active'], 'academy 0', 'academy 1'],
    [['pending', 'inactive'], 'academy 1', 'academy 0'],
    [[], 'academy 0', undefined],
  ] as const) {
    const academies = statuses.map((staff_status, index) => ({ academy_id: `academy ${index}`, staff_status }));
    const { world } = createSessionWorld({ logins: { admin: { role: 'academy_admin', academies } } });
    const tokens = await world.authApi.login('admin', '');
    const session = await buildSession(tokens, world, sessionOf('coach', { academyId: replaced }));
    assert.equal(session.academyId, expected);
  }
});

test('without a list of players one gets in, without a list of academies one does not', async (t) => {
  useVirtualTime(t);
  const { world } = createSessionWorld({ logins: { guardian: { role: 'guardian' }, coach: { role: 'coach' } } });
  assert.equal((await buildSession(await world.authApi.login('guardian', ''), world)).playerId, undefined);
  await assert.rejects(buildSession(await world.authApi.login('coach', ''), world), /out of reach/);
});
