import assert from 'node:assert/strict';
import { test } from 'node:test';

import { cast } from '@backend/seed/logins';
import { startServer } from '@backend/server';

import { startAndroidApp } from './androidApp';
import { signIn } from './tour';

test('the home loads while the splash moves, and asks for nothing twice', async (t) => {
  const server = await startServer();
  t.after(server.close);
  const phone = { edition: 'player', api: server.addresses.api } as const;
  const first = await startAndroidApp({ ...phone, link: '/sign-in' });
  t.after(first.stop);
  await signIn(first, 'guardian');
  await first.sees('Choose Your Sport');
  first.stop();

  const requests: string[] = [];
  const { fetch } = globalThis;
  t.mock.method(globalThis, 'fetch', (address: string, request: RequestInit) => {
    if (request.method === 'GET') requests.push(address);
    return fetch(address, request);
  });
  // The session changes while the splash moves.
  for (const player of server.state.players) player.full_name += ' II';
  const answerPlayers = server.hang('GET /players/me');
  const app = await startAndroidApp({ ...phone, secureStore: first.secureStore });
  t.after(app.stop);
  await app.sees('INITIALIZING GAME');
  await app.quiet();
  answerPlayers();
  await app.quiet();
  const ahead = [...requests];
  await app.sees('Choose Your Sport');
  await app.quiet();
  assert.ok(ahead.some((address) => address.includes('/academies/home')));
  assert.deepEqual(requests, [...new Set(ahead)]);
});

/** The second is said where the app's own limit comes before the network's, as on a slow machine. */
const NO_ANSWER = [
  'Could not reach the Kevrando server. Check your Wi-Fi and try again.',
  'The Kevrando server took too long to respond. Check your connection and try again.',
];
const firstScreens = {
  guardian: { shows: 'Choose Your Sport', retry: 'Try again' },
  owner: { shows: 'Academy workspace', retry: 'Retry' },
  coach: { shows: 'Academy workspace', retry: 'Retry' },
  independentCoach: { shows: 'Independent coach', retry: 'Retry' },
  ownerUnderReview: { shows: 'Contact support', retry: 'Try again' },
};

test('a dead network holds nobody back, whose first screen then says so and offers another try', async (t) => {
  const server = await startServer();
  t.after(server.close);
  const { fetch } = globalThis;
  const people = Object.keys(firstScreens) as (keyof typeof firstScreens)[];
  const phones = await Promise.all(
    people.map(async (who) => {
      const phone = { edition: cast[who].edition, api: server.addresses.api, secureStore: new Map<string, string>() };
      const app = await startAndroidApp({ ...phone, link: '/sign-in' });
      t.after(app.stop);
      await signIn(app, who);
      app.stop();
      // As after a quarter of an hour.
      const [key, session] = [...phone.secureStore].find(([name]) => name.endsWith('auth.session'))!;
      phone.secureStore.set(key, JSON.stringify({ ...JSON.parse(session), expiresAt: 1 }));
      return { who, phone };
    }),
  );

  let giveUp = () => {};
  const silence = new Promise<never>((_resolve, reject) => {
    giveUp = () => reject(new Error('No answer.'));
  });
  const network = t.mock.method(globalThis, 'fetch', () => silence);
  const apps = await Promise.all(
    phones.map(async ({ who, phone }) => {
      const app = await startAndroidApp(phone);
      t.after(app.stop);
      await app.sees(firstScreens[who].shows);
      return { who, app };
    }),
  );
  giveUp();
  await Promise.all(apps.map(({ app }) => Promise.any(NO_ANSWER.map(app.sees))));

  network.mock.mockImplementation(fetch);
  for (const { who, app } of apps) {
    await app.press(firstScreens[who].retry);
    assert.ok(!app.texts().some((text) => NO_ANSWER.includes(text)), who);
  }
});
