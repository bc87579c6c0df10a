import assert from 'node:assert/strict';
import { test } from 'node:test';

import { ticketId } from '@backend/seed/supportCases';
import { startServer } from '@backend/server';

import { startAndroidApp } from './androidApp';
import { signIn } from './tour';

test('a link to the screen that is shown brings what is new there, and no other copy of it', async (t) => {
  const server = await startServer();
  const app = await startAndroidApp({ edition: 'player', api: server.addresses.api });
  t.after(server.close);
  t.after(app.stop);
  const subject = 'Sunday is missing in the history';
  const ticket = `/support-ticket?id=${ticketId(subject)}`;

  await app.quiet();
  await signIn(app, 'guardian');
  await app.open('/help-support');
  await app.press(subject);
  await app.fill('Reply message', 'It was the fifth.');
  server.operator.answer(subject, 'Which Sunday was it?');
  await app.open(ticket);
  await app.sees('Which Sunday was it?');
  await app.back();
  await app.press('Discard');
  await app.sees('HELP & SUPPORT');
  assert.deepEqual(app.complaints, []);
});

test('a link that starts the app brings its secret whole', async (t) => {
  const server = await startServer();
  t.after(server.close);
  const link = 'kevrando://adult-account-claim?token=a%2Bb%26c%2525';
  const app = await startAndroidApp({ edition: 'player', api: server.addresses.api, link });
  t.after(app.stop);
  await app.sees('SECURE INVITATION TOKEN');
  assert.ok(app.shown().some(({ node }) => node.props.text === 'a+b&c%25'));
});
