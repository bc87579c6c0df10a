/*
 * Exercises the player routes through a test backend, from request to status and answer. Each test
 * builds its own backend with family, signed in as one of the seeded logins, and some read or
 * change the backend's state directly to check what the routes do not show. Steps within a test
 * build on one another, so their order matters.
 */
import assert from 'node:assert/strict';
import { type TestContext, test } from 'node:test';

import { type FoundPlayer, type NewPlayer, type PlayerProfile } from '@/core/api/records/player';
import { academyId } from '@backend/seed/academies';
import { type cast, PASSWORD } from '@backend/seed/logins';
import { playerId } from '@backend/seed/players';
import { recordOf } from '@backend/state';
import { testBackend } from '@backend/testing/testBackend';

/**
 * Adds to the backend the token of the chosen login and two shortcuts bound to it. Without
 * changes, add sends a grown-up's details, so a test names only the field it is about.
 */
async function family(t: TestContext, who: keyof typeof cast) {
  const backend = await testBackend(t);
  const { access_token: token } = await backend.signIn(who);
  const players = async () => (await backend.ask<PlayerProfile[]>('GET /players/me', { token })).data;
  const add = (changes: Partial<NewPlayer> = {}) =>
    backend.ask<PlayerProfile>('POST /players', {
      token,
      body: { full_name: 'Farida Merchant', date_of_birth: '1990-05-09', gender: 'female', ...changes },
    });
  return { ...backend, token, players, add };
}

test('only a grown-up with the name of the login is the one who signs in', async (t) => {
  const { add, players, state } = await family(t, 'newcomer');
  const today = state.clock.date();
  // A date without a time is parsed as midnight UTC, so adding 86,400,000 milliseconds gives the
  // next calendar day: 2024-02-28 becomes 2024-02-29.
  const tomorrow = new Date(Date.parse(today) + 86_400_000).toISOString().slice(0, 10);
  // The right name but born today: a minor never counts as the person who signs in.
  const namesake = await add({ date_of_birth: today });
  assert.deepEqual([namesake.data.is_self, namesake.data.management_status], [false, 'guardian_managed_minor']);
  assert.equal((await add({ full_name: 'Zoya Merchant' })).data.is_self, false);
  // A birth date may be today but not later.
  assert.equal((await add({ date_of_birth: tomorrow })).status, 422);
  // Case and extra spaces do not matter when the name is compared with that of the login.
  assert.equal((await add({ full_name: ' farida  Merchant ' })).data.is_self, true);
  // The place is taken by now, so a second adult of the same name is somebody else.
  assert.equal((await add({ date_of_birth: '1960-01-01' })).data.is_self, false);
  // Five attempts less the refused birth date of tomorrow make four, which also shows that the
  // newcomer started with none.
  assert.equal((await players()).length, 4);
});

test('a child who is linked already is named instead of linked again', async (t) => {
  const { add, players, state } = await family(t, 'mother');
  const { full_name, date_of_birth } = state.players.find(({ id }) => id === playerId('Zara Kapoor'))!;
  const known = await players();
  // Differs from the stored name in case and by a trailing space, yet counts as the same child
  // because the birth date agrees.
  const again = await add({ full_name: 'zara kapoor ', date_of_birth: date_of_birth! });
  assert.deepEqual([again.status, again.complaint], [409, 'Zara Kapoor is already linked to your account.']);
  assert.deepEqual(await players(), known);
  // The same name with another birth date is a different child and is accepted.
  assert.equal((await add({ full_name, date_of_birth: '2016-01-01' })).status, 200);
});

test('who signs in has contacts of their own, which are not those of the login', async (t) => {
  const { ask, token, state } = await family(t, 'mother');
  const edit = (name: string, contacts = {}) =>
    ask<PlayerProfile>(`PATCH /players/${playerId(name)}`, {
      token,
      body: { full_name: `${name} Rao`, gender: 'other', ...contacts },
    });
  const contacts = { email: null, phone: '+919876543210' };
  const { data } = await edit('Neha Kapoor', contacts);
  assert.deepEqual([data.full_name, data.email, data.phone], ['Neha Kapoor Rao', null, contacts.phone]);
  // The player's email was cleared and the name changed, but the login is still found under its
  // old name with its old email.
  assert.equal(state.logins.find(({ full_name }) => full_name === 'Neha Kapoor')?.email, 'neha@example.com');
  // The same contacts are refused for a child, whose name and gender alone can be edited in the
  // next step.
  assert.equal((await edit('Zara Kapoor', contacts)).status, 422);
  assert.equal((await edit('Zara Kapoor')).data.full_name, 'Zara Kapoor Rao');
  assert.equal((await edit('Aarav Iyer')).status, 403);
});

test('a deleted player leaves nothing but the record to which the academies refer', async (t) => {
  const { ask, token, players, signIn } = await family(t, 'mother');
  const remove = (name: string, current_password = PASSWORD) =>
    ask(`DELETE /players/${playerId(name)}`, { token, body: { current_password, confirmation: 'DELETE' } });
  // The refusals come before the deletion that succeeds, since each needs the players still in
  // place: wrong password, the mother's own player, then a player who is not hers.
  assert.equal((await remove('Zara Kapoor', 'not-the-password')).status, 403);
  assert.equal((await remove('Neha Kapoor')).status, 409);
  assert.equal((await remove('Aarav Iyer')).status, 403);
  assert.equal((await remove('Zara Kapoor')).status, 200);
  // Once deleted, the player is no longer found, so repeating the request gives 404 rather than
  // another success.
  assert.equal((await remove('Zara Kapoor')).status, 404);
  assert.deepEqual(
    (await players()).map(({ full_name }) => full_name),
    ['Neha Kapoor', 'Kabir Kapoor'],
  );
  // The academy's owner can still read the history there, so the deletion must not remove the
  // record behind it.
  const { access_token: owner } = await signIn('owner');
  const history = `GET /players/${playerId('Zara Kapoor')}/academies/${academyId('monsoon')}/history`;
  assert.equal((await ask(history, { token: owner })).status, 200);
});

test('a captain finds players by their names, but not how to reach them', async (t) => {
  const { ask, token, state } = await family(t, 'player');
  const search = (text: string) => ask<FoundPlayer[]>(`GET /players/search?q=${text}&limit=25`, { token });
  const { data } = await search('kapoor');
  assert.deepEqual(
    data.map(({ full_name, gender }) => [full_name, gender]),
    [
      ['Kabir Kapoor', 'male'],
      ['Neha Kapoor', 'female'],
      ['Zara Kapoor', 'female'],
    ],
  );
  // The birth date is given to tell players of the same name apart; email and phone must be empty
  // or absent.
  assert.ok(data.every(({ email, phone, date_of_birth }) => date_of_birth && !email && !phone));

  // Two letters are the least that is accepted, and the answer stops at the limit of 25.
  assert.equal((await search('an')).data.length, 25);
  assert.equal((await search('a')).status, 422);

  // Changes the stored record itself. A child without any guardian drops out of the search, and
  // this comes last because the first search expects to find that child.
  recordOf(state.players, playerId('Zara Kapoor')).guardian_ids = [];
  assert.equal((await search('zara')).data.length, 0);
});
