import assert from 'node:assert/strict';
import { test } from 'node:test';

import {
  type ManageableTournament,
  type ManagedEntry,
  type TournamentCancelResult,
} from '@/core/api/records/tournament';
import { academyId } from '@backend/seed/academies';
import { type cast } from '@backend/seed/logins';
import { seedId } from '@backend/seed/seedId';
import { testBackend } from '@backend/testing/testBackend';

import { cancelEntry } from './tournamentEntries';

const called = (name: string) => seedId(`tournament ${name}`);

test('a tournament that is called off ends its entries, pays back, and tells each player why', async (t) => {
  const { ask, signIn, state } = await testBackend(t);
  const { access_token: token } = await signIn('owner');
  const cup = called('Baner Night Cup');
  const entries = async () => (await ask<ManagedEntry[]>(`GET /tournaments/${cup}/managed-entries`, { token })).data;
  const paid = await entries();
  assert.deepEqual(
    paid.map(({ display_name, status, payment_status, participant_count }) => [
      display_name,
      status,
      payment_status,
      participant_count,
    ]),
    ['Sus Road Rovers', 'The Late Tackles', 'Old Boys, New Knees'].map((name) => [name, 'registered', 'captured', 5]),
  );

  const cancel = () =>
    ask<TournamentCancelResult>(`POST /tournaments/${cup}/cancel`, { token, body: { reason: 'The turf is flooded.' } });
  assert.equal((await ask(`POST /tournaments/${cup}/unpublish`, { token })).status, 409);
  const { data } = await cancel();
  assert.deepEqual(
    [data.refunded_amount_minor, data.tournament.status, data.tournament.refundable_amount_minor],
    [750_000, 'cancelled', 0],
  );
  assert.equal((await cancel()).status, 409);
  assert.deepEqual(
    (await entries()).map(({ status, payment_status }) => `${status} ${payment_status}`),
    Array(3).fill('cancelled refunded'),
  );
  const news = state.notifications.filter(({ notification_type: type }) => type === 'tournament_cancelled');
  assert.ok(news.some(({ body }) => body === 'The turf is flooded.'));
});

test('only what nobody has entered goes back to the drafts, and only a draft without a past is deleted', async (t) => {
  const { ask, signIn, state } = await testBackend(t);
  const { access_token: token } = await signIn('ownerOfTwo');
  const change = async (method: string, name: string, step = '') =>
    (await ask(`${method} /tournaments/${called(name)}${step}`, { token })).status;
  const listed = async () =>
    (await ask<ManageableTournament[]>(`GET /academies/${academyId('deccan')}/tournaments`, { token })).data.map(
      ({ name, status }) => `${name}: ${status}`,
    );
  assert.deepEqual(await listed(), ['Deccan Relay Day: draft', 'Kothrud Sparring Day: published']);
  assert.equal(await change('DELETE', 'Kothrud Sparring Day'), 409);
  assert.equal(await change('POST', 'Kothrud Sparring Day', '/unpublish'), 200);
  assert.equal(await change('DELETE', 'Deccan Relay Day'), 204);
  assert.deepEqual(await listed(), ['Kothrud Sparring Day: draft']);

  const court = called('Dwarka Full Court');
  assert.equal(await change('POST', 'Dwarka Full Court', '/unpublish'), 409);
  const entry = state.tournamentEntries.find(({ tournament_id }) => tournament_id === court)!;
  const { login_id } = state.players.find(({ id }) => id === entry.captain_player_id)!;
  const captain = state.logins.find(({ id }) => id === login_id)!;
  cancelEntry(state, captain, { tournamentId: court, entryId: entry.id });
  assert.equal(await change('POST', 'Dwarka Full Court', '/unpublish'), 200);
  assert.equal(await change('DELETE', 'Dwarka Full Court'), 409);
});

test('an academy keeps its tournaments to those who manage it', async (t) => {
  const { ask, signIn } = await testBackend(t);
  const answers = async (who: keyof typeof cast) => {
    const { access_token: token } = await signIn(who);
    const statuses = [];
    for (const request of [
      `GET /academies/${academyId('monsoon')}/tournaments`,
      `GET /tournaments/${called('Baner Night Cup')}/managed-entries`,
      `DELETE /tournaments/${called('First Rain Fives')}`,
    ] as const) {
      statuses.push((await ask(request, { token })).status);
    }
    return statuses;
  };
  assert.deepEqual(await answers('ownerOfTwo'), [403, 403, 403]);
  assert.deepEqual(await answers('player'), [403, 403, 403]);
});
