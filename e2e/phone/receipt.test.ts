import assert from 'node:assert/strict';
import { test } from 'node:test';

import { playerId } from '@backend/seed/players';
import { startServer } from '@backend/server';

import { startAndroidApp } from './androidApp';
import { signIn } from './tour';

test('a receipt is printed, kept under the name of its payment, and shared', async (t) => {
  const server = await startServer();
  const app = await startAndroidApp({ edition: 'player', api: server.addresses.api });
  t.after(server.close);
  t.after(app.stop);

  const rohan = playerId('Rohan Kulkarni');
  const { id } = server.state.payments.find(({ player_id, captured_at }) => player_id === rohan && captured_at)!;
  await app.quiet();
  await signIn(app, 'player');
  await app.open(`/enrollment-success?paymentId=${id}`);
  await app.press('DOWNLOAD RECEIPT / INVOICE');
  await app.sees('Receipt downloaded');
  const { prints, shares } = Object.fromEntries(app.deeds);
  assert.match(String(prints), /Rohan Kulkarni/);
  assert.equal(shares, `file:///files/kevrando-receipts/kevrando-receipt-${id}.pdf`);
  assert.deepEqual(app.complaints, []);
});
