/*
 * Runs the session code against the development backend in the same process, to check how a login
 * is restored, renewed and cleared away. Each test takes over the timers first, so what the app
 * plans happens only inside `time.pass`; `pass(0)` lets through what is due already. Closing the
 * app is `kill`, with `time.forget` where its planned timers must go as well. A later `start`
 * finds the same stored texts and the same backend state.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { authApi } from '@/core/api/authApi';
import { operationsApi } from '@/core/api/operationsApi';
import { playerApi } from '@/core/api/playerApi';
import { useVirtualTime } from '@/core/testing/virtualTime';
import { createPlayer } from '@backend/domain/players';
import { cast } from '@backend/seed/logins';

import { sessionOf } from './testing/sessions';
import { createSessionWorld } from './testing/sessionWorld';

const RENEWAL = 'POST /auth/refresh';

// A token is renewed 60 s before its end. With 59 s left that moment is over, so the start waits
// for the new token; with 61 s left the timer fires after 61 - 60 = 1 s, hence the checks at 999
// and 1000 ms.
for (const [name, secondsLeft, expected] of [
  ['is renewed before it is shown when it soon runs out', 59, ['renewed']],
  ['is shown at once when it lasts, and renewed in time', 61, ['stored', 'renewed']],
] as const) {
  test(`a stored session ${name}`, async (t) => {
    const time = useVirtualTime(t);
    const { startAs, start, kill } = createSessionWorld();
    const { accessToken } = (await startAs('guardian')).getState().session!;
    kill();
    time.forget();
    await time.pass((900 - secondsLeft) * 1000);

    const app = start();
    const shown: unknown[] = [];
    app.subscribe(() => {
      const { session, isLoading } = app.getState();
      // Each change after loading adds an entry, so a needless further change fails the comparison
      // as well.
      if (!isLoading) shown.push(session?.accessToken === accessToken ? 'stored' : 'renewed');
    });
    await time.pass(999);
    assert.deepEqual(shown, expected.slice(0, 1));
    await time.pass(1);
    assert.deepEqual(shown, expected);
  });
}

type World = ReturnType<typeof createSessionWorld>;
type App = ReturnType<World['start']>;
const nothing = () => undefined;
/**
 * `takes` holds the renewal up before it reaches the backend: tokens that are emptied after 1.9 s
 * still get it refused at 8 s. A wait of 60 s outlasts the patience of the request that depends on
 * it.
 */
const endings: [name: string, takes: number, happen: (world: World, app: App) => unknown, outcome: RegExp][] = [
  ['comes', 8000, nothing, /^answered$/],
  ['has not come in time', 60_000, nothing, /too long to respond/],
  ['is refused', 8000, ({ state }) => (state.tokens = []), /Sign in again/],
  ['has no user any more', 8000, (_world, app) => app.signOut(), /Sign in again/],
  ['would be for another user', 8000, ({ login }, app) => app.signIn(...login('player')), /Sign in again/],
];
for (const [name, takes, happen, outcome] of endings) {
  test(`a slow network holds no start back, and a request waits until the new token ${name}`, async (t) => {
    const time = useVirtualTime(t);
    const world = createSessionWorld({
      meet: async (what) => {
        if (what === RENEWAL) await time.wait(takes);
      },
    });
    await world.startAs('guardian');
    world.kill();
    time.forget();
    // An hour is more than the 900 s that the token lives, so the restored one can't serve for a
    // request.
    await time.pass(3_600_000);

    const app = world.start();
    // The start waits 1900 ms for the renewal, then shows the session with its old token.
    await time.pass(1900);
    const { session } = app.getState();
    const answer = authApi.me(session!.accessToken).then(
      () => 'answered',
      (failure: Error) => failure.message,
    );
    // Must follow the request, which has to be waiting already when the login changes. It isn't
    // awaited, since it may itself need the time that passes next.
    void happen(world, app);
    await time.pass(8100);
    assert.match(await answer, outcome);
    const sent = world.requests.filter(({ path }) => path === '/auth/me').map(({ login }) => login);
    // Unless the new token comes, nothing may reach the backend, neither with the old token nor in
    // the name of the next user.
    assert.deepEqual(sent, name === 'comes' ? [cast.guardian.login.email] : []);
  });
}

test('a login that has ended while the app was closed is not shown, and leaves nothing behind', async (t) => {
  const time = useVirtualTime(t);
  const { startAs, start, kill, state, texts, deeds } = createSessionWorld();
  await startAs('guardian');
  kill();
  time.forget();
  // Without its tokens the backend refuses the renewal at the next start, which ends the login.
  state.tokens = [];
  await time.pass(900_000);
  const app = start();
  await time.pass(0);
  assert.deepEqual([app.getState().session, app.getState().isLoading, texts.size], [undefined, false, 0]);
  assert.deepEqual(deeds.slice(-2), ['clear searches', 'clear traces']);

  // Visitors search as well, and find it again.
  deeds.length = 0;
  kill();
  start();
  await time.pass(0);
  // Nothing was restored this time, so no login has ended and the searches stay. Traces go
  // whatever their age, because nobody is signed in.
  assert.deepEqual(deeds, ['clear traces']);
});

test('what was searched for goes with the login', async (t) => {
  const time = useVirtualTime(t);
  const { startAs, login, deeds } = createSessionWorld();
  const app = await startAs('guardian');
  const cleared = () => deeds.filter((deed) => deed === 'clear searches').length;
  assert.equal(cleared(), 0);
  // Signing in over another login ends that one, although a session is there before and after.
  await app.signIn(...login('player'));
  assert.equal(cleared(), 1);
  await app.signOut();
  await time.pass(0);
  assert.equal(cleared(), 2);
});

test('a token that lives for 40 days is renewed when these have passed, not before', async (t) => {
  const time = useVirtualTime(t);
  const DAY = 86_400_000;
  // 40 days are 3,456,000,000 ms, more than the 2,147,483,647 that a timer can take. The upkeep
  // therefore waits in two stages, about 24.9 days and then the rest; a single timer would fire at
  // once and renew far too early.
  const { startAs, count } = createSessionWorld({ lifetime: (40 * DAY) / 1000 });
  await startAs('guardian');
  await time.pass(39 * DAY);
  assert.equal(count(RENEWAL), 0);
  await time.pass(DAY);
  assert.equal(count(RENEWAL), 1);
});

test('a store that answers late starts the app signed out, and what it held gives way to who signs in', async (t) => {
  const time = useVirtualTime(t);
  const { start, login, texts, deeds } = createSessionWorld({
    meet: async (what) => {
      // Two reads take 12 s, while restoring is given up after 8 s.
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
  assert.match(deeds[0]!, /^Auth session restoration timed out/);

  const session = await app.signIn(...login('player'));
  // By now 18 s have passed since the start, so the late reads have ended and could have replaced
  // the new session.
  await time.pass(10_000);
  assert.equal(app.getState().session, session);
  assert.equal(texts.get('kevrando.player.auth.session'), JSON.stringify(session));
});

test('a sign-in asks once for the players, and again only where that has failed', async (t) => {
  const time = useVirtualTime(t);
  let isBroken = false;
  const { startAs, count } = createSessionWorld({
    meet: async (what) => {
      if (isBroken && what === 'GET /players/me') {
        // Only one request fails; the next gets through.
        isBroken = false;
        throw new Error('offline');
      }
    },
  });
  const players = () => count('GET /players/me');
  await startAs('guardian');
  await time.pass(0);
  assert.equal(players(), 1);
  isBroken = true;
  const app = await startAs('player');
  await time.pass(0);
  assert.ok(app.getState().session?.playerId);
  // A request that fails in `meet` never reaches the backend and isn't counted, so the second one
  // here is the one that got through.
  assert.equal(players(), 2);
});

test('who comes back to the app finds done at once what had failed', async (t) => {
  const time = useVirtualTime(t);
  let broken = '';
  const { startAs, returnToForeground, texts, state } = createSessionWorld({
    meet: async (what) => {
      if (what === broken) throw new Error(`no ${what}`);
    },
  });
  const app = await startAs('guardian');
  await time.pass(0);
  const guardian = state.logins.find(({ id }) => id === cast.guardian.login.id)!;
  const child = createPlayer(state, guardian, { full_name: 'Dev', gender: 'male', date_of_birth: '2016-01-01' });
  const first = app.getState().session!;
  const afterReturn = async () => {
    broken = '';
    returnToForeground();
    await time.pass(0);
    return app.getState().session!;
  };
  const stored = () => JSON.parse(texts.get('kevrando.player.auth.session')!);

  // The store throws before it writes: the app shows the new player while the text still names the
  // old one.
  broken = 'write';
  await app.setActivePlayer(child, first.accessToken);
  assert.deepEqual([app.getState().session?.playerId, stored().playerId], [child.id, first.playerId]);
  await afterReturn();
  assert.equal(stored().playerId, child.id);

  broken = RENEWAL;
  // Renewal is due at 900 - 60 = 840 s and fails. At 845 s the old token is still valid but within
  // the margin, so coming back renews it.
  await time.pass(845_000);
  assert.equal(app.getState().session?.accessToken, first.accessToken);
  assert.notEqual((await afterReturn()).accessToken, first.accessToken);
});

test('a refused request asks once whether the academies have changed, also when that is refused', async (t) => {
  const time = useVirtualTime(t);
  const { startAs } = createSessionWorld({ edition: 'partner' });
  const app = await startAs('coach');
  await time.pass(0);
  const { academyId, accessToken } = app.getState().session!;
  const asked: string[] = [];
  // Replaced only after the sign-in, so that `asked` holds nothing from before. The question about
  // the academies gets a 403 too, which calls the same handler again.
  t.mock.method(globalThis, 'fetch', async (url: string) => {
    asked.push(new URL(url).pathname.split('/').at(-1)!);
    return Response.json({ error: { message: 'Not for you.' } }, { status: 403 });
  });
  await assert.rejects(operationsApi.listBatches(academyId!, accessToken), { status: 403 });
  // Long enough for a repeated question to show, and too short for the renewal of the token.
  await time.pass(60_000);
  assert.deepEqual(asked, ['batches', 'academies']);
});

test('who has handed over the active player goes on with another one', async (t) => {
  const time = useVirtualTime(t);
  const { startAs, state } = createSessionWorld();
  const app = await startAs('guardianOfAdult');
  await time.pass(0);
  const { playerId = '', accessToken } = app.getState().session!;
  // Changed behind the app's back: it learns of this only through the refusal below, which makes
  // it ask for the players again.
  Object.assign(
    state.players.find(({ id }) => id === playerId)!,
    { guardian_ids: ['somebody else'] },
  );
  await assert.rejects(playerApi.getHistory(playerId, accessToken), { status: 403 });
  await time.pass(0);
  assert.equal(app.getState().session?.playerName, 'Anna Varghese');
});
