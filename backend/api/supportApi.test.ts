/*
 * Follows support tickets through a test backend, with `operator` playing the support team and
 * `clock` moving the time. The first test takes one ticket through its statuses, so each step
 * relies on the one before; the others check the limits of attachments and what other logins are
 * refused.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type SupportCase } from '@/core/api/records/support';
import { academyId } from '@backend/seed/academies';
import { playerId } from '@backend/seed/players';
import { ticketId } from '@backend/seed/supportCases';
import { testBackend } from '@backend/testing/testBackend';

/**
 * Includes the method, so it serves for the POST requests alone; reading spells out its own path.
 */
const cases = 'POST /support/cases';
/**
 * The spaces around the subject are on purpose: the answer must come back without them.
 */
const ticket = {
  app_variant: 'player',
  category: 'safety_privacy',
  subject: ' A question ',
  message: 'Who can see the photo of my son?',
  player_id: playerId('Aarav Iyer'),
  client_context: { app_version: '1.0.0', platform: 'android', os_version: '35', app_variant: 'player' },
};
const image = { file_name: 'a.jpg', content_type: 'image/jpeg', image_base64: 'AAAA' };

test('a ticket goes from its first message to its end, and opens again for seven days', async (t) => {
  const { ask, signIn, state, operator, clock } = await testBackend(t);
  let { access_token: token } = await signIn('guardian');
  // A token doesn't last for days, so each leap in time signs in again. `token` is a `let` that
  // the helpers below read at each call, and so they use the new one.
  const pass = async (time: Parameters<typeof clock.advance>[0]) => {
    clock.advance(time);
    ({ access_token: token } = await signIn('guardian'));
  };
  const send = (path: string, body: object) => ask<SupportCase>(`${cases}${path}`, { body, token });
  const { data: created } = await send('', ticket);
  assert.deepEqual(
    [created.status, created.priority, created.subject, created.player_name, created.messages.length],
    ['submitted', 'high', 'A question', 'Aarav Iyer', 1],
  );
  const { id } = created;
  const read = async () => (await ask<SupportCase>(`GET /support/cases/${id}`, { token })).data;
  const listed = async () =>
    (await ask<SupportCase[]>('GET /support/cases/mine', { token })).data.find((one) => one.id === id)!;

  operator.askBack('a question', 'Which photo?');
  const { action_url, login_id } = state.notifications.at(-1)!;
  assert.deepEqual([action_url, login_id], [`/support-ticket?id=${id}`, state.supportCases.at(-1)!.login_id]);
  // The order matters: `listed` sees the unread message, then `read` opens the ticket and thereby
  // marks it as read, which the next line confirms.
  assert.deepEqual([(await listed()).has_unread, (await read()).status], [true, 'waiting_for_user']);
  assert.equal((await listed()).has_unread, false);
  const { data: answered } = await send(`/${id}/messages`, { body: 'That of his profile.' });
  assert.deepEqual([answered.status, answered.messages.at(-1)!.body], ['in_progress', 'That of his profile.']);
  // Only a resolved ticket can be reopened; this one is in progress.
  assert.equal((await send(`/${id}/reopen`, { body: 'Hello?' })).status, 409);

  operator.resolve('a question', 'Only his coaches.');
  // A resolved ticket takes no plain reply. It has to be reopened, which brings a message of its
  // own.
  assert.equal((await send(`/${id}/messages`, { body: 'Thank you.' })).status, 409);
  // One minute before the seven days are over it still works. After the second `resolve`, one
  // minute past them, it doesn't.
  await pass({ days: 7, minutes: -1 });
  assert.equal((await send(`/${id}/reopen`, { body: 'And others?' })).data.status, 'in_progress');
  operator.resolve('a question');
  await pass({ days: 7, minutes: 1 });
  assert.match((await send(`/${id}/reopen`, { body: 'And others?' })).complaint!, /Create a new support ticket/);
  operator.close('a question');
  assert.equal((await send(`/${id}/messages`, { body: 'Thank you.' })).status, 409);
});

test('a message takes three images of five megabytes, which nobody else gets to see', async (t) => {
  const { ask, signIn, addresses } = await testBackend(t);
  const [{ access_token: token }, { access_token: strange }] = [await signIn('guardian'), await signIn('mother')];
  const { data: created } = await ask<SupportCase>(cases, { body: ticket, token });
  const address = `${cases}/${created.id}/messages/${created.messages[0]!.id}/attachments`;
  const attach = (changes = {}, as = token) => ask<SupportCase>(address, { body: { ...image, ...changes }, token: as });
  // Four characters of base64 hold three bytes: 1,747,627 × 3 = 5,242,881, one byte more than 5 ×
  // 1024 × 1024.
  assert.equal((await attach({ image_base64: 'AAAA'.repeat(1_747_627) })).status, 413);
  // To a stranger the ticket looks as if it didn't exist.
  assert.equal((await attach({}, strange)).status, 404);
  await attach();
  await attach();
  const { data: full } = await attach();
  // Three images are attached by now, so the fourth is refused.
  assert.equal((await attach()).status, 409);

  const { url } = full.messages[0]!.attachments!.at(-1)!;
  // `url` is relative to the address of the API, and the image needs the token as well: 403 for
  // another login, 401 without any.
  const look = async (as?: string) =>
    (await fetch(addresses.api + url, { headers: as ? { Authorization: `Bearer ${as}` } : {} })).status;
  assert.deepEqual([await look(token), await look(strange), await look()], [200, 403, 401]);
});

test('nobody gets at the ticket, the player or the academy of another', async (t) => {
  const { ask, signIn } = await testBackend(t);
  const [{ access_token: mother }, { access_token: coach }] = [await signIn('mother'), await signIn('coach')];
  const id = ticketId('Paid twice for one month');
  const refused = async (request: string, body?: object, token = mother) =>
    (await ask(request, { body, token })).status;
  assert.equal(await refused(`GET /support/cases/${id}`), 404);
  assert.equal(await refused(`${cases}/${id}/messages`, { body: 'Hello' }), 404);
  assert.equal(await refused(`${cases}/${id}/reopen`, { body: 'Hello' }), 404);
  // The ticket names a player who doesn't belong to this login.
  assert.equal(await refused(cases, ticket), 403);
  // The player is still the wrong one, yet the answer is 422: the topic is checked against the
  // schema before the right to the player.
  assert.equal(await refused(cases, { ...ticket, category: 'payout_bank' }), 422);
  // The edition stands in two places, and both have to change, or the schema would refuse the body
  // before the academy is looked at.
  const ofAcademy = {
    ...ticket,
    player_id: undefined,
    academy_id: academyId('deccan'),
    category: 'onboarding',
    app_variant: 'partner',
    client_context: { ...ticket.client_context, app_variant: 'partner' },
  };
  assert.equal(await refused(cases, ofAcademy, coach), 403);
});
