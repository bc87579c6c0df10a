import assert from 'node:assert/strict';
import { test } from 'node:test';

import {
  type EntryDetails,
  type Tournament,
  type TournamentEntry,
  type TournamentRegistration,
} from '@/core/api/records/tournament';
import { actingFor, playerId } from '@backend/seed/players';
import { seedId } from '@backend/seed/seedId';
import { recordOf } from '@backend/state';
import { testBackend } from '@backend/testing/testBackend';

import { statusOf } from './payments';
import { capturePayment, startPayment } from './purchases';
import { answerInvitation, cancelEntry, createEntry, inviteParticipant } from './tournamentEntries';
import { registerForTournament } from './tournamentRegistrations';
import { manageableTournament } from './tournaments';

const called = (name: string) => seedId(`tournament ${name}`);

test('nobody begins to pay for a tournament that has begun, but money on its way still arrives', async (t) => {
  const { ask, signIn, state } = await testBackend(t);
  const { access_token: token } = await signIn('mother');
  const cup = recordOf(state.tournaments, called('Loop and Chop'));
  const register = { token, body: { player_id: playerId('Neha Kapoor'), registration_details_json: {} } };
  const { data: place } = await ask<TournamentRegistration>(`POST /tournaments/${cup.id}/registrations`, register);
  const pay = { token, body: { tournament_registration_id: place.id, provider: 'razorpay' } };
  const { data: order } = await ask<{ payment_transaction_id: string }>('POST /payments/intents', pay);
  cup.start_date = state.clock.date();
  assert.equal(
    (await ask('POST /payments/intents', pay)).complaint,
    'Loop and Chop has begun. Nobody can enter any more.',
  );

  const { provider_order_ref } = recordOf(state.payments, order.payment_transaction_id);
  const body = {
    provider_order_ref,
    provider_payment_ref: 'pay_1',
    provider_signature: `signature_of_${provider_order_ref}_pay_1`,
  };
  assert.equal((await ask(`POST /payments/${order.payment_transaction_id}/confirm`, { token, body })).status, 200);
});

test('a free team that is in stays in when another player of the login begins one', async (t) => {
  const { ask, signIn, state } = await testBackend(t);
  const { access_token: token } = await signIn('mother');
  const fours = recordOf(state.tournaments, called('Low Tide Fours'));
  const begin = (name: string) =>
    ask<TournamentEntry>(`POST /tournaments/${fours.id}/entries`, {
      token,
      body: { captain_player_id: playerId(name), team_name: name },
    });
  fours.min_squad_size = 1;
  assert.equal((await begin('Neha Kapoor')).data.status, 'registered');
  assert.match((await begin('Zara Kapoor')).complaint ?? '', /^Neha Kapoor leads a registered team already/);
});

test('two free teams that form at once can’t both get the last place', async (t) => {
  const { state } = await testBackend(t);
  const fours = recordOf(state.tournaments, called('Low Tide Fours'));
  // One is taken.
  Object.assign(fours, { capacity: 2, min_squad_size: 2 });
  const begin = (captain: string) =>
    createEntry(state, actingFor(state, captain), fours.id, { captain_player_id: playerId(captain) });
  const gather = (captain: string, { id: entryId }: TournamentEntry, mate: string) => {
    const path = { tournamentId: fours.id, entryId };
    const { participants } = inviteParticipant(state, actingFor(state, captain), path, playerId(mate));
    return () => answerInvitation(state, actingFor(state, mate), participants.at(-1)!.id, true).status;
  };
  const [first, second] = [begin('Neha Kapoor'), begin('Rohan Kulkarni')];
  const joinSecond = gather('Rohan Kulkarni', second, 'Chirag Patel');
  assert.equal(gather('Neha Kapoor', first, 'Zara Kapoor')(), 'registered');
  assert.throws(joinSecond, /Low Tide Fours is full/);

  // The first keeps its place while it asks one more.
  const joinFirst = gather('Neha Kapoor', first, 'Kabir Kapoor');
  assert.throws(joinSecond, /Low Tide Fours is full/);
  assert.equal(joinFirst(), 'registered');
});

test('what has changed since a team formed counts when it is paid for, and the day of play is too late to leave', async (t) => {
  const { state } = await testBackend(t);
  const doubles = recordOf(state.tournaments, called('Midnight Doubles'));
  const captain = actingFor(state, 'Zoya Sheikh');
  const { id: entryId } = createEntry(state, captain, doubles.id, { captain_player_id: playerId('Zoya Sheikh') });
  const path = { tournamentId: doubles.id, entryId };
  const mate = recordOf(state.players, playerId('Rahul Sengupta'));
  const order = () => startPayment(state, { tournament_entry_id: entryId }, 'razorpay');
  const { participants } = inviteParticipant(state, captain, path, mate.id);
  const accept = () => answerInvitation(state, actingFor(state, 'Rahul Sengupta'), participants.at(-1)!.id, true);

  // The profile is corrected.
  mate.gender = 'female';
  assert.throws(accept, /requires a male and female pairing/);
  mate.gender = 'male';
  accept();
  mate.gender = 'female';
  assert.throws(order, /^Error: Rahul Sengupta can’t enter\. This tournament requires a male and female pairing/);
  mate.gender = 'male';
  const payment = order();
  mate.gender = 'female';
  capturePayment(state, payment);
  assert.equal(statusOf(payment), 'captured', 'money that was taken is still confirmed');

  doubles.start_date = state.clock.date();
  assert.throws(() => cancelEntry(state, captain, path), /Midnight Doubles has begun/);
});

test('an entry tells the organiser what it was asked', async (t) => {
  const { state } = await testBackend(t);
  const mother = actingFor(state, 'Kabir Kapoor');
  const register = (registration_details_json: EntryDetails) =>
    registerForTournament(state, mother, called('Kothrud Sparring Day'), {
      player_id: playerId('Kabir Kapoor'),
      registration_details_json,
    }).status;
  assert.throws(() => register({}), /Complete the required entry details/);
  assert.throws(() => register({ weight_class: 'Featherless' }), /Complete the required entry details/);
  assert.equal(register({ weight_class: 'Under 60 kg' }), 'pending_payment');
});

test('the tournaments of an academy that closes are closed to players, and published to their organisers', async (t) => {
  const { ask, state } = await testBackend(t);
  const cup = recordOf(state.tournaments, called('Loop and Chop'));
  recordOf(state.academies, cup.academy_id).operational_status = 'closing';
  const { data: listed } = await ask<Tournament[]>(`GET /tournaments?academy_id=${cup.academy_id}`);
  const { data: opened } = await ask<Tournament>(`GET /tournaments/${cup.id}`);
  const shown = [listed.find(({ id }) => id === cup.id), opened, manageableTournament(state, cup.id)];
  assert.deepEqual(
    shown.map((tournament) => tournament?.status),
    ['closed', 'closed', 'published'],
  );
});
