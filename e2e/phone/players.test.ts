import assert from 'node:assert/strict';
import { test } from 'node:test';

import { startServer } from '@backend/server';

import { startAndroidApp } from './androidApp';
import { signIn } from './tour';

test('what ends after another player was chosen leaves that one active', async (t) => {
  const server = await startServer();
  const app = await startAndroidApp({ edition: 'player', api: server.addresses.api });
  t.after(server.close);
  t.after(app.stop);
  const choose = async (name: string) => {
    await app.open('/add-player');
    await app.press(`Use: ${name}`);
  };
  /** Pressing the active one finds it, and goes home. */
  const isActive = async (name: string) => {
    await app.open('/add-player');
    await app.press(`Active: ${name}`);
  };
  await app.quiet();
  await signIn(app, 'mother');

  await choose('Zara Kapoor');
  await app.open('/edit-profile');
  await app.fill('Full name', 'Zara K');
  const saved = server.hang('PATCH /players/*');
  await app.press('SAVE CHANGES');
  await choose('Kabir Kapoor');
  saved();
  await app.quiet();
  await isActive('Kabir Kapoor');
  await app.open('/edit-profile');
  await app.sees('KK');

  await app.open('/add-minor');
  await app.fill('Full name', 'Anya Kapoor');
  await app.fill('Date of birth', `0101${new Date().getFullYear() - 9}`);
  await app.press('Select gender');
  await app.press('Female');
  await app.press('I am the legal guardian of this minor');
  const linked = server.hang('POST /players');
  await app.press('LINK PROFILE');
  await choose('Zara K');
  linked();
  await app.quiet();
  await app.press('OK');
  await isActive('Zara K');
  assert.deepEqual(app.complaints, []);
});
