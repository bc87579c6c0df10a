import assert from 'node:assert/strict';
import { test } from 'node:test';

import { startServer } from '@backend/server';

import { startAndroidApp } from './androidApp';
import { signIn } from './tour';

test('what is typed in an editor survives every way out, until it may be lost', async () => {
  const server = await startServer();
  const app = await startAndroidApp({ edition: 'partner', api: server.addresses.api });
  const questions = () => app.deeds.splice(0).filter(([deed]) => deed === 'alert').length;
  const cancel = 'Cancel editing academy profile';
  try {
    await app.quiet();
    await signIn(app, 'owner');
    await app.open('/register?mode=edit&step=1');
    await app.fill('Academy name', 'Monsoon United');
    // The app's own address, and one of the other edition.
    for (const link of ['/', '/search']) await app.open(link);
    for (const leave of [app.back, () => app.press(cancel)]) {
      await leave();
      assert.equal(questions(), 1);
      await app.press('Continue editing');
    }
    await app.open('/home');
    await app.press('Get started');
    await app.sees('Dashboard');
    await app.back();

    const answer = server.hang('PATCH /academies/*');
    await app.press('SAVE CHANGES');
    await app.back();
    await app.press(cancel);
    await app.sees('SAVING...');
    const recover = server.fail('PATCH /academies/*', 503, 'Not now.');
    answer();
    await app.sees('Not now.');
    recover();
    assert.equal(questions(), 0);

    await app.back();
    await app.press('Discard');
    await app.sees('Dashboard');
    assert.deepEqual(app.complaints, []);
  } finally {
    app.stop();
    await server.close();
  }
});
