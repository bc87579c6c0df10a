import assert from 'node:assert/strict';
import { test } from 'node:test';

import { startServer } from '@backend/server';

import { startAndroidApp } from './androidApp';
import { signIn } from './tour';

test('the buttons at the foot of a screen make way for the keyboard', async () => {
  const server = await startServer();
  const app = await startAndroidApp({ edition: 'partner', api: server.addresses.api });
  try {
    await app.quiet();
    await signIn(app, 'owner');
    await app.open('/partner-staff-invite');
    await app.sees('GENERATE INVITE');
    await app.keyboard(300);
    assert.ok(!app.texts().includes('GENERATE INVITE'));
    await app.keyboard(0);
    await app.sees('GENERATE INVITE');
  } finally {
    app.stop();
    await server.close();
  }
});
