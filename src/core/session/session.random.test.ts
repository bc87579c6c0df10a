/*
 * Lives through random sequences of user actions, restarts and faults, then checks that app, store
 * and backend agree on who is signed in. Each step starts an action without waiting for it, so
 * actions, requests and renewals overlap. Alongside the app, the test keeps its own account of
 * which logins could rightly be left. At the end the faults stop, time runs on until everything
 * has settled, and that account is compared with what is shown, stored and still valid at the
 * backend.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { apiRequest } from '@/core/api/client';
import { notificationApi } from '@/core/api/notificationApi';
import { playerApi } from '@/core/api/playerApi';
import { randomFrom } from '@/core/testing/randomFrom';
import { useVirtualTime } from '@/core/testing/virtualTime';
import { createPlayer } from '@backend/domain/players';
import { cast, seedLogins } from '@backend/seed/logins';
import { seedPlayers } from '@backend/seed/players';

import { type AuthSession } from './authSession';
import { createSessionWorld } from './testing/sessionWorld';

const RUNS = 300;
const STEPS = 14;
const NOBODY = 'nobody';

test('whatever happens in whatever order, no login is lost and none is mixed up with another', async (t) => {
  const time = useVirtualTime(t);
  for (let seed = 1; seed <= RUNS; seed += 1) await live(seed);

  /** A phone with a slow and faulty store and network, which ends the app at will, and users in a hurry. */
  async function live(seed: number) {
    // The draws in a run come from its seed, so the seed named in a failed assertion leads back to
    // the same sequence.
    const random = randomFrom(seed);
    const any = <Item>(items: readonly Item[]) => items[Math.floor(random() * items.length)]!;
    const happened: string[] = [];
    const mistakes: string[] = [];
    let isCalm = false;
    // Drawn once for a run, so that one may combine a sound network with a store that fails nine
    // times in ten.
    const faults = { store: any([0, 0.2, 0.9]), network: any([0, 0.2]) };

    const lifetime = any([70, 900]);
    const world = createSessionWorld({
      fill: (empty) => {
        seedLogins(empty);
        seedPlayers(empty);
      },
      lifetime,
      meet: async (what) => {
        if (isCalm) return;
        const isStore = ['read', 'write', 'delete', 'done'].includes(what);
        // Half of the calls are held up, for at most 2 seconds at the store and 20 on the network,
        // which lets later steps overtake earlier ones.
        if (random() < 0.5) await time.wait(random() * (isStore ? 2000 : 20_000));
        // Reads are delayed but never fail.
        if (what !== 'read' && random() < faults[isStore ? 'store' : 'network']) throw new Error(`${what} failed`);
      },
    });
    const { state, requests, texts, signInOf } = world;
    const guardian = state.logins.find(({ id }) => id === cast.guardian.login.id)!;
    createPlayer(state, guardian, { full_name: 'Anika Iyer', gender: 'female', date_of_birth: '2015-03-04' });

    let app = world.start();
    // Compares sign-ins rather than access tokens, because a renewal replaces the token while the
    // login stays the same.
    const newest = () => signInOf(app.getState().session?.accessToken) ?? NOBODY;
    /** Whoever may be signed in at the end: sign-ins by their ids, and those that nobody has heard of by their logins. */
    let expected = [NOBODY];
    /** What was asked for, and may have reached the store. */
    let possible: string[] = [];
    let underWay = 0;
    // Compares the whole text, so a change of player that wasn't stored shows up too. Signed out,
    // both sides have to be undefined.
    const isStored = () => {
      const { session } = app.getState();
      return texts.get('kevrando.player.auth.session') === (session && JSON.stringify(session));
    };
    /** All sign-ins of this run of the app. */
    let seen = new Set<string>();
    // Numbers the changes, so that one that finishes late can tell whether it is still the latest.
    let asked = 0;

    const change = async (wanted: string, act: () => Promise<AuthSession | void>) => {
      const number = (asked += 1);
      const before = newest();
      const run = app;
      // Older candidates are dropped only when nothing is under way and the store agrees with the
      // app. Until then an earlier change may still decide what a restart finds.
      if (underWay === 0 && isStored()) possible = [];
      underWay += 1;
      possible.push(before, wanted);
      expected = [before];
      let reached = before;
      try {
        const session = await act();
        reached = session ? signInOf(session.accessToken)! : NOBODY;
      } catch {
        // A sign-out counts even if it throws, so the user must end up signed out. Another change
        // that fails leaves the login from before.
        if (wanted === NOBODY) reached = NOBODY;
      }
      // A change begun before a restart must not lower the counter, which was set back to 0 for
      // the new run.
      if (run === app) underWay -= 1;
      // If a sign-in is number 1 and a sign-out number 2 follows before it ends, the sign-in finds
      // 2 in `asked` and leaves `expected` alone.
      if (number === asked) expected = [reached];
    };
    const signIn = (who: 'guardian' | 'player') => change(cast[who].login.id, () => app.signIn(...world.login(who)));
    /** Of this run of the app: what its screens have been given, and which of their requests have no answer yet. */
    let screens = { tokens: [] as string[], waiting: new Set<string>() };
    const request = async (session: AuthSession) => {
      // The step's name has just been added to `happened`, so the number is unique within the run
      // and marks this request in the backend's list.
      const page = String(happened.length);
      // Taken now, since a restart replaces `screens`; an answer that comes late then touches the
      // old set and not the new one.
      const { tokens, waiting } = screens;
      tokens.push(session.accessToken);
      waiting.add(page);
      // One that was opened long ago may still be at work.
      const accessToken = any(tokens);
      // Looks up whose token this is before sending. The request may go out with a newer token,
      // but it has to be one of the same login.
      const { email } = state.logins.find(({ id }) =>
        state.tokens.some((pair) => pair.access_token === accessToken && pair.login_id === id),
      )!;
      await apiRequest(`/announcements/me?page=${page}`, { accessToken }).catch(() => undefined);
      waiting.delete(page);
      // Only entries with a login count, so an attempt without one, followed by a repeat, isn't
      // taken for a request sent twice.
      const done = requests.filter(({ query, login }) => query.page === page && login);
      if (done.length > 1) mistakes.push('a request was sent twice');
      if (done.some(({ login }) => login !== email)) mistakes.push('a request was sent for another login');
    };

    const byVisitor = { signIn: () => signIn(any(['guardian', 'player'])) };
    const byMember = {
      signOut: () => change(NOBODY, () => app.signOut()),
      claim: () => change(cast.player.login.id, () => app.completePlayerAccountClaim(world.tokensOf('player'))),
      register: ({ accessToken }: AuthSession) =>
        notificationApi.registerDevice(
          { expo_push_token: 'device', platform: 'android', app_variant: 'player' },
          accessToken,
        ),
      choose: async ({ accessToken }: AuthSession) => {
        const players = await playerApi.listMine(accessToken);
        await app.setActivePlayer(any(players), accessToken);
      },
    };
    const byPhone = {
      returnToForeground: async () => world.returnToForeground(),
      restart: async () => {
        world.kill();
        time.forget();
        // Cut off in the middle, a change may have worked or not.
        if (underWay > 0 || !isStored()) expected.push(...possible);
        underWay = 0;
        // Makes the changes of the ended run outdated, so that none of them can overwrite
        // `expected` when it finishes.
        asked += 1;
        seen = new Set();
        screens = { tokens: [], waiting: new Set() };
        app = world.start();
      },
    };

    for (let step = 0; step < STEPS; step += 1) {
      const { session, isLoading } = app.getState();
      const byUser = Object.entries(session ? byMember : byVisitor);
      // While the session is loading there is no user to act, so only the phone does something.
      const [name, act] = any(isLoading || random() < 0.3 ? Object.entries(byPhone) : byUser);
      happened.push(name);
      // Not awaited, so that the next steps can run into it. For a visitor the session is
      // undefined, which `signIn` doesn't read.
      void act(session!).catch(() => undefined);
      if (session) void request(session);
      const stop = app.subscribe(() => seen.add(newest()));
      // Mostly short gaps that make actions collide, and now and then up to 200 seconds, enough
      // for a token of 70 to run out.
      await time.pass(random() < 0.3 ? random() * 200_000 : random() * 5000);
      stop();
    }
    // Everything that is under way comes to its end, with a store and a network that work again.
    isCalm = true;
    await time.pass(60_000);
    world.returnToForeground();
    // A full lifetime more, so the login left over has to be renewed with everything working; one
    // that is dead at the backend can't go unnoticed.
    await time.pass(lifetime * 1000);

    const { session } = app.getState();
    const about = `seed ${seed}: ${happened.join(', ')}`;
    if (screens.waiting.size > 0) mistakes.push('a request was lost');
    assert.deepEqual(mistakes, [], about);
    assert.ok(isStored(), `stored and shown differ, ${about}`);
    const signInId = newest();
    if (session) assert.notEqual(signInId, NOBODY, `a dead login is shown, ${about}`);
    const loginId = state.tokens.find(({ sign_in_id }) => sign_in_id === signInId)?.login_id;
    // Two kinds of id are accepted: a sign-in cut off by a restart is known only by its login, one
    // that was completed by its own id.
    assert.ok(
      expected.some((id) => id === signInId || id === loginId),
      `a login was lost or came back, ${about}`,
    );
    // The active player must belong to the login, as its own or through a guardian. Without a
    // player there is nothing to check.
    const { login_id, guardian_ids = [] } = state.players.find(({ id }) => id === session?.playerId) ?? {};
    if (login_id !== undefined) assert.ok([login_id, ...guardian_ids].includes(loginId!), `a stranger's, ${about}`);
    for (const pair of state.tokens) {
      // Leaves out sign-ins that this run of the app never showed: if their answer was lost, the
      // app had no tokens to log out with.
      if (pair.sign_in_id === signInId || !seen.has(pair.sign_in_id)) continue;
      assert.ok(pair.is_revoked, `a login was ended here, and goes on at the backend, ${about}`);
      assert.ok(!state.devices.some((device) => device.sign_in_id === pair.sign_in_id), `gets notifications, ${about}`);
    }
    // Ends this app before the next seed starts its own, as all runs share one virtual clock.
    world.kill();
    time.forget();
    await time.pass(0);
  }
});
