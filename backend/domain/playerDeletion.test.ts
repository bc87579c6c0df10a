import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type TournamentDetails } from '@/core/api/records/tournament';
import { actingFor, playerId } from '@backend/seed/players';
import { seedId } from '@backend/seed/seedId';
import { recordOf } from '@backend/state';
import { testBackend } from '@backend/testing/testBackend';

import { deletionPreview } from './accountDeletion';
import { statusOf } from './payments';
import { leavePlayer } from './playerDeletion';
import { capturePayment, startPayment } from './purchases';
import { answerInvitation, createEntry, inviteParticipant } from './tournamentEntries';
import { updateTournament } from './tournamentManagement';
import { registerForTournament } from './tournamentRegistrations';

test('who is deleted leaves the teams that have yet to play, and gets back what the own place has cost', async (t) => {
  const { state } = await testBackend(t);
  const tournament = (name: string) => recordOf(state.tournaments, seedId(`tournament ${name}`));
  const mother = actingFor(state, 'Neha Kapoor');
  const register = (name: string, cup: string) => {
    const entrant = { player_id: playerId(name), registration_details_json: {} };
    const { id } = registerForTournament(state, mother, tournament(cup).id, entrant);
    const payment = startPayment(state, { tournament_registration_id: id }, 'razorpay');
    capturePayment(state, payment);
    return payment;
  };
  const place = register('Kabir Kapoor', 'Loop and Chop');

  // A captain asks her.
  const court = Object.assign(tournament('Dwarka Full Court'), { min_squad_size: 2, capacity: null });
  const captain = actingFor(state, 'Chirag Patel');
  const team = { captain_player_id: playerId('Chirag Patel'), team_name: 'Rims' };
  const { id: entryId } = createEntry(state, captain, court.id, team);
  const path = { tournamentId: court.id, entryId };
  const ask = (name: string) => inviteParticipant(state, captain, path, playerId(name)).participants.at(-1)!.id;
  answerInvitation(state, mother, ask('Neha Kapoor'), true);
  const entryFee = startPayment(state, { tournament_entry_id: entryId }, 'razorpay');
  capturePayment(state, entryFee);
  assert.throws(() => ask('Aarav Iyer'), /can no longer change/);

  const { deleted_data_categories: lost } = deletionPreview(state, mother);
  assert.ok(lost.includes('Zara Kapoor’s plan Weekend 8, without money back'));
  assert.ok(lost.includes('Your place in Dwarka Full Court'));
  assert.ok(lost.includes('Kabir Kapoor’s place in Loop and Chop. The fee goes back.'));

  for (const name of ['Neha Kapoor', 'Kabir Kapoor']) {
    leavePlayer(state, recordOf(state.players, playerId(name)), mother);
  }
  assert.deepEqual([statusOf(place), statusOf(entryFee)], ['refunded', 'captured']);
  const news = state.notifications.filter(({ title }) => title === 'Neha Kapoor is no longer in Rims');
  assert.deepEqual(
    news.map(({ login_id }) => login_id),
    [captain.id],
  );
  // A team that was paid for fills the gap, and grows no further.
  const [first, second] = [ask('Aarav Iyer'), ask('Zoya Sheikh')];
  answerInvitation(state, actingFor(state, 'Aarav Iyer'), first, true);
  assert.throws(() => answerInvitation(state, actingFor(state, 'Zoya Sheikh'), second, true), /answered or withdrawn/);

  const { start_date } = court;
  court.start_date = state.clock.date();
  leavePlayer(state, recordOf(state.players, playerId('Chirag Patel')), captain);
  assert.equal(statusOf(entryFee), 'captured', 'who has played keeps the place');
  // It rains, and nobody has played.
  updateTournament(state, court.id, { ...court, start_date } as object as TournamentDetails);
  assert.equal(statusOf(entryFee), 'refunded');
});
