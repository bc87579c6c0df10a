import assert from 'node:assert/strict';
import { test } from 'node:test';

import { cast, PASSWORD } from '@backend/seed/logins';
import { startServer } from '@backend/server';

import { startAndroidApp } from './androidApp';

test('the home loads while the splash moves, and asks for nothing twice', async (t) => {
  const server = await startServer();
  t.after(server.close);
  const phone = { edition: 'player', api: server.addresses.api } as const;
  const first = await startAndroidApp({ ...phone, link: '/sign-in' });
  t.after(first.stop);
  await first.fill('Email or mobile', cast.guardian.login.email);
  await first.fill('Password', PASSWORD);
  await first.press('LOGIN');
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
