import assert from 'node:assert/strict';
import { test } from 'node:test';

import { startServer } from '@backend/server';
import { listsIn } from '@e2e/attendance/screens';

import { startAndroidApp } from './androidApp';
import { signIn } from './tour';

test('two quick presses open one screen, and go back one', async (t) => {
  const server = await startServer();
  const academy = `/academy/${server.state.academies[0]!.id}`;
  const app = await startAndroidApp({ edition: 'player', api: server.addresses.api, link: academy });
  t.after(server.close);
  t.after(app.stop);

  await app.pressTwice('VIEW ALL REVIEWS');
  await app.sees('REVIEWS');
  await app.press('Go back');
  await app.sees('ACADEMY');

  await app.open('/privacy-policy');
  await app.open('/terms-and-conditions');
  await app.pressTwice('Go back');
  await app.sees('PRIVACY NOTICE');
  assert.deepEqual(app.complaints, []);
});

test('two quick presses mark a player present, and undo nothing', async (t) => {
  const server = await startServer();
  const { today, player } = listsIn(server.state);
  const app = await startAndroidApp({ edition: 'partner', api: server.addresses.api });
  t.after(server.close);
  t.after(app.stop);

  await app.quiet();
  await signIn(app, 'coach');
  await app.open(today);
  await app.pressTwice(`Mark ${player} present`);
  await app.sees(`${player} marked present.`);
  assert.ok(!app.texts().includes('Undo attendance?'));
  await app.press(`Undo ${player}`);
  await app.sees('Undo attendance?');
});

test('each press that is refused for the same reason has it read out', async (t) => {
  const server = await startServer();
  const app = await startAndroidApp({ edition: 'player', api: server.addresses.api, link: '/sign-in' });
  t.after(server.close);
  t.after(app.stop);

  for (const _press of [1, 2, 3]) await app.press('LOGIN');
  const refusal = ['says', 'Enter your email or Indian mobile number and an 8 character password.'];
  assert.deepEqual(app.deeds, [refusal, refusal, refusal]);
});
