import assert from 'node:assert/strict';
import { test } from 'node:test';

import { createSessionWorld } from './testing/sessionWorld';
import { useVirtualTime } from '@/core/testing/virtualTime';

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

  /** A phone with a slow and faulty store and network, whose user does things in quick succession. */
  async function live(seed: number) {
    const random = randomFrom(seed);
    let isCalm = false;
    const happened: string[] = [];

    const { start, ask, texts, isLive, signInOf, returnToForeground, requests } = createSessionWorld({
      logins: {
        asha: { role: 'guardian', players: [{ id: 'a1' }, { id: 'a2' }] },
        ben: { role: 'player', players: [{ id: 'b' }] },
      },
      lifetime: random() < 0.5 ? 70 : 900,
      meet: async (what) => {
        if (isCalm) return;
        const isStore = what === 'write' || what === 'delete';
        if (random() < 0.5) await time.wait(random() * (isStore || what === 'read' ? 2000 : 20_000));
        if (what !== 'read' && random() < 0.2) throw new Error(`${what} failed`);
      },
    });

    const app = start();
    /** What the user has reached: it must last, until the user changes it. */
    let isSignedIn: boolean | undefined = false;
    let isChanging = false;

    const use = async (name: string) => {
      const { session } = app.getState();
      if (!session) return;
      const signIn = signInOf(session.accessToken);
      await ask(name, session.accessToken).catch(() => undefined);
      for (const request of requests.filter((entry) => entry.startsWith(`${name} with `))) {
        assert.equal(signInOf(request.split(' with ')[1]!), signIn, `in the name of another login, seed ${seed}`);
      }
    };
    /** One at a time, and a sign-in only where nobody is signed in: the screens allow no more. */
    const change = async (outcome: boolean, act: () => Promise<unknown>) => {
      if (isChanging || (outcome && app.getState().session)) return;
      isChanging = true;
      isSignedIn = await act().then(
        () => outcome,
        () => (outcome ? isSignedIn : undefined),
      );
      isChanging = false;
    };

    const acts = [
      () => void change(true, () => app.signIn(random() < 0.5 ? 'asha' : 'ben', 'secret')),
      () => void change(false, () => app.signOut()),
      () => void use(`request ${happened.length}`),
      () => void use(`request ${happened.length}`),
      () => returnToForeground(),
      () => void app.setActivePlayer({ id: 'a2' } as Parameters<typeof app.setActivePlayer>[0]).catch(() => undefined),
    ];

    await time.pass(3000);
    for (let step = 0; step < STEPS; step += 1) {
      const act = Math.floor(random() * acts.length);
      happened.push(String(act));
      acts[act]!();
      await time.pass(random() < 0.3 ? random() * 200_000 : random() * 5000);
    }
    // Everything that is under way comes to its end, with a store that works again.
    isCalm = true;
    await time.pass(11 * 60_000);

    const { session } = app.getState();
    const stored = texts.get('kevrando.player.auth.session');
    const about = `seed ${seed}: ${happened.join(' ')}`;
    assert.equal(stored, session && JSON.stringify(session), `stored and shown differ, ${about}`);
    if (session) assert.ok(isLive(session.refreshToken), `a dead login is shown, ${about}`);
    if (isSignedIn !== undefined) assert.equal(Boolean(session), isSignedIn, `a login was lost or came back, ${about}`);
    app.stop();
    time.forget();
  }
});
