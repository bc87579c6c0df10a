/*
 * Runs both ways of entering a tournament, registering a player and starting a team entry, through
 * the API of a test backend. State carries over between the calls: the refusals depend on the
 * places taken just before.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { cast } from '@backend/seed/logins';
import { playerId } from '@backend/seed/players';
import { seedId } from '@backend/seed/seedId';
import { recordOf } from '@backend/state';
import { testBackend } from '@backend/testing/testBackend';

const called = (name: string) => `/tournaments/${seedId(`tournament ${name}`)}`;

test('two guardians of a child can’t give each other a second place, and nobody enters against the categories', async (t) => {
  const { ask, signIn, state } = await testBackend(t);
  recordOf(state.players, playerId('Zara Kapoor')).guardian_ids.push(cast.guardian.login.id);
  const [{ access_token: mother }, { access_token: guardian }] = [await signIn('mother'), await signIn('guardian')];
  const register = (name: string, token: string, tournament = 'Spin City') => {
    const body = { player_id: playerId(name), registration_details_json: {} };
    return ask(`POST ${called(tournament)}/registrations`, { token, body });
  };
  const begin = (name: string, token: string) =>
    ask(`POST ${called('Low Tide Fours')}/entries`, { token, body: { captain_player_id: playerId(name) } });
  // Both routes must give the same three results.
  for (const enter of [register, begin]) {
    assert.equal((await enter('Kabir Kapoor', mother)).status, 200);
    assert.match((await enter('Zara Kapoor', guardian)).complaint!, /^Kabir Kapoor .* only another guardian/i);
    // The login just refused for Zara succeeds here, so the block hangs on the players' guardians
    // and not on who asks.
    assert.equal((await enter('Aarav Iyer', guardian)).status, 200);
  }
  // Kabir's place in Spin City doesn't count in another tournament, so the request gets as far as
  // the category check.
  assert.match((await register('Kabir Kapoor', mother, 'Women Who Smash')).complaint!, /for female players only/);
});
