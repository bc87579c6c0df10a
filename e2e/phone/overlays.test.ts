import assert from 'node:assert/strict';
import { test } from 'node:test';

import { startServer } from '@backend/server';

import { startAndroidApp } from './androidApp';
import { signIn } from './tour';

test('a sheet is where it belongs after another screen has opened over it', async (t) => {
  const server = await startServer();
  const app = await startAndroidApp({ edition: 'player', api: server.addresses.api });
  t.after(server.close);
  t.after(app.stop);
  const [topic, question] = ['Choose a support topic', 'What do you need help with?'];
  const pressAndLeave = async (label: string) => {
    const pressing = app.press(label);
    await new Promise((begun) => setTimeout(begun, 40));
    await app.open('/privacy-policy');
    await pressing;
    await app.sees('PRIVACY NOTICE');
    await app.back();
  };

  await app.quiet();
  await signIn(app, 'guardian');
  await app.open('/support-ticket-create');

  await pressAndLeave(topic);
  await app.sees(question);
  await pressAndLeave('Payment & Refund');
  await app.seesNo(question);
  assert.deepEqual(app.complaints, []);
});
