import assert from 'node:assert/strict';
import { test } from 'node:test';

import { playerId } from '@backend/seed/players';
import { seedId } from '@backend/seed/seedId';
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

test('an alert lies over no other screen than its own', async (t) => {
  const server = await startServer();
  const app = await startAndroidApp({ edition: 'player', api: server.addresses.api });
  t.after(server.close);
  t.after(app.stop);
  const isTold = () => app.texts().some((text) => text.startsWith('Existing team setup restored.'));

  await app.quiet();
  await signIn(app, 'player');
  const answer = server.hang('GET /tournaments/*/registrations/mine');
  await app.open(`/tournament-player?tournamentId=${seedId('tournament Dwarka Full Court')}`);
  await app.open('/support-ticket-create');
  await app.press('Choose a support topic');
  answer();
  await app.quiet();
  assert.ok(!isTold());
  await app.back();
  await app.back();
  await app.sees('TEAM SETUP');
  assert.ok(isTold());
  await app.open('/privacy-policy');
  await app.back();
  await app.sees('TEAM SETUP');
  assert.ok(!isTold());
  assert.deepEqual(app.complaints, []);
});

test('what is entered in a sheet stays there while another screen lies over it, but not for the next time', async (t) => {
  const server = await startServer();
  const app = await startAndroidApp({ edition: 'partner', api: server.addresses.api });
  t.after(server.close);
  t.after(app.stop);
  const reason = () => app.shown().find(({ node }) => node.props.accessibilityLabel === 'Reason for rejection');

  await app.quiet();
  await signIn(app, 'ownerOfTwo');
  await app.open('/partner-cash-requests');
  await app.press('REJECT');
  await app.fill('Reason for rejection', 'Nobody has paid.');
  await app.open('/privacy-policy');
  await app.back();
  await app.sees('Reject cash request');
  assert.equal(reason()?.node.props.text, 'Nobody has paid.');
  await app.press('Back');
  await app.press('REJECT');
  assert.equal(reason()?.node.props.text, '');
  assert.deepEqual(app.complaints, []);
});

test('a list of many choices scrolls to its end, and the back action closes no more than the list', async (t) => {
  const server = await startServer();
  const app = await startAndroidApp({ edition: 'player', api: server.addresses.api });
  t.after(server.close);
  t.after(app.stop);
  const { batches, enrollments } = server.state;
  const { id, academy_id } = enrollments.findLast(({ player_id }) => player_id === playerId('Rohan Kulkarni'))!;
  const batch = batches.find((one) => one.academy_id === academy_id)!;
  for (let count = 1; count <= 53; count += 1) batches.push({ ...batch, id: `${count}`, name: `Group ${count}` });

  await app.quiet();
  await signIn(app, 'player');
  await app.open(`/request-correction?enrollmentId=${id}`);
  await app.press('Select batch or academy');
  const list = app.shown().find(({ node }) => node.props.overflow === 'scroll')!;
  assert.ok(list.pageY + list.height < app.boxes()[0]!.height);
  assert.ok(list.children[0]!.height > 53 * 48);
  await app.back();
  await app.seesNo('Group 53');
  await app.sees('REQUEST CORRECTION');
  await app.press('Select batch or academy');
  await app.press('Group 53');
  await app.seesNo('Group 52');
  await app.sees('Group 53');
  assert.deepEqual(app.complaints, []);
});
