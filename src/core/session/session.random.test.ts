import assert from 'node:assert/strict';
import { test } from 'node:test';

import { useVirtualTime } from '@/core/testing/virtualTime';

import { type AuthSession } from './authSession';
import { createSessionWorld } from './testing/sessionWorld';

const RUNS = 2000;
const STEPS = 12;

/** The same numbers for the same seed. */
function randomFrom(seed: number) {
  let state = seed;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}

test('whatever happens in whatever order, no login is lost and none is mixed up with another', async (t) => {
  const time = useVirtualTime(t);
  for (let seed = 1; seed <= RUNS; seed += 1) await live(seed);

  /** A phone with a slow and faulty store and network, which ends the app at will, and a user in a hurry. */
  async function live(seed: number) {
    const random = randomFrom(seed);
    const any = <Item>(items: readonly Item[]) => items[Math.floor(random() * items.length)]!;
    const happened: string[] = [];
    let isCalm = false;

    const { world, start, ask, texts, isLive, signInOf, returnToForeground, requests } = createSessionWorld({
      logins: {
        asha: { role: 'guardian', players: [{ id: 'asha' }, { id: 'asha junior' }] },
        ben: { role: 'player', players: [{ id: 'ben' }] },
      },
      lifetime: any([70, 900]),
      meet: async (what) => {
        if (isCalm) return;
        const isStore = ['read', 'write', 'written', 'delete'].includes(what);
        if (random() < 0.5) await time.wait(random() * (isStore ? 2000 : 20_000));
        if (what !== 'read' && random() < 0.2) throw new Error(`${what} failed`);
      },
    });

    let app = start();
    let lastChange: 'under way' | 'done' | 'failed' = 'done';
    /** The sign-in that the user has reached, by its name: it must last. */
    let reached = 'nobody';

    /** One change at a time: the screens allow no more. */
    const change = async (act: () => Promise<AuthSession | void>, otherwise = reached) => {
      if (lastChange === 'under way') return;
      lastChange = 'under way';
      try {
        const session = await act();
        reached = session ? signInOf(session.accessToken) : 'nobody';
        lastChange = 'done';
      } catch {
        reached = otherwise;
        lastChange = 'failed';
      }
    };
    const request = async ({ accessToken }: AuthSession) => {
      const name = `request ${happened.length}`;
      await ask(name, accessToken).catch(() => undefined);
      for (const [sent, token] of requests.map((entry) => entry.split(' with '))) {
        if (sent !== name) continue;
        assert.equal(signInOf(token!), signInOf(accessToken), `sent in the name of another login, seed ${seed}`);
      }
    };

    const byVisitor = { signIn: () => change(() => app.signIn(any(['asha', 'ben']), 'secret')) };
    const byMember = {
      signOut: () => change(() => app.signOut(), 'nobody'),
      claim: () => change(async () => app.completePlayerAccountClaim(await world.authApi.login('ben', ''))),
      request,
      choose: async () => app.refreshPlayerAccess().then((players) => app.setActivePlayer(any(players))),
    };
    const byPhone = {
      returnToForeground,
      restart: () => {
        app.stop();
        time.forget();
        // Cut off in the middle, it may have worked or not.
        if (lastChange !== 'done') reached = 'unknown';
        lastChange = 'done';
        app = start();
      },
    };

    for (let step = 0; step < STEPS; step += 1) {
      const { session, isLoading } = app.getState();
      const acts = { ...byPhone, ...(!isLoading && (session ? byMember : byVisitor)) };
      const [name, act] = any(Object.entries(acts));
      happened.push(name);
      void Promise.resolve(act(session!)).catch((failure) => {
        if (failure instanceof assert.AssertionError) throw failure;
      });
      await time.pass(random() < 0.3 ? random() * 200_000 : random() * 5000);
    }
    // Everything that is under way comes to its end, with a store and a network that work again.
    isCalm = true;
    await time.pass(25_000);
    returnToForeground();
    await time.pass(25_000);

    const { session } = app.getState();
    const about = `seed ${seed}: ${happened.join(', ')}`;
    const stored = texts.get('kevrando.player.auth.session');
    assert.equal(stored, session && JSON.stringify(session), `stored and shown differ, ${about}`);
    const signIn = session ? signInOf(session.accessToken) : 'nobody';
    if (session) assert.ok(isLive(session.refreshToken), `a dead login is shown, ${about}`);
    const owner = (session?.playerId ?? signIn).split(' ')[0];
    assert.equal(owner, signIn.split(' ')[0], `a stranger's player is shown, ${about}`);
    if (reached !== 'unknown') assert.equal(signIn, reached, `a login was lost or came back, ${about}`);
    app.stop();
    time.forget();
  }
});
