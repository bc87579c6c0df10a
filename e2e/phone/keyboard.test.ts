import assert from 'node:assert/strict';
import { test } from 'node:test';

import { startServer } from '@backend/server';

import { startAndroidApp, textOf } from './androidApp';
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

test('a sheet makes way for the keyboard, with its field and its buttons, also on a low phone', async (t) => {
  const server = await startServer();
  const height = 640;
  const app = await startAndroidApp({ edition: 'partner', api: server.addresses.api, width: 360, height });
  t.after(server.close);
  t.after(app.stop);
  await app.quiet();
  await signIn(app, 'owner');
  await app.open('/partner-payments');
  for (const [opener, button] of [
    ['Request payout', 'Confirm request'],
    ['All dates', 'Apply dates'],
  ] as const) {
    await app.press(opener);
    await app.keyboard(300);
    const foot = app.shown().find(({ lines, node }) => lines && textOf(node) === button)!;
    assert.ok(foot.pageY + foot.height < height - 300, `The keyboard covers "${button}".`);
    // The phone scrolls to the field that is typed in.
    const room = app.shown().find(({ node }) => node.props.overflow === 'scroll')!;
    const field = app.shown().find(({ node }) => node.view === 'AndroidTextInput')!;
    assert.ok(room.pageY + room.height < foot.pageY && room.height > field.height, `"${button}" leaves no room.`);
    await app.keyboard(0);
    await app.back();
  }
});
