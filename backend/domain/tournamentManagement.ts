import { type ManagedEntry, type TournamentCancelResult } from '@/core/api/records/tournament';
import { Refusal } from '@backend/refusal';
import { recordOf, type State } from '@backend/state';

import { type AcademyRecord } from './academies';
import { tellPlayer } from './notifications';
import { keptAmount, paymentsFor } from './payments';
import { photoOf } from './players';
import { cancelPlace, placesIn, statusOfPlace } from './tournamentPlaces';
import { manageableTournament } from './tournaments';

type Place = ReturnType<typeof placesIn>[number];

/** All of an academy's, the newest first. */
export const academyTournaments = (state: State, academy: AcademyRecord) =>
  state.tournaments
    .filter(({ academy_id }) => academy_id === academy.id)
    .map(({ id }) => manageableTournament(state, id))
    .toReversed();

/** It disappears for players, as long as none of them has entered. */
export function unpublishTournament(state: State, tournamentId: string) {
  const { status, ...entered } = manageableTournament(state, tournamentId);
  if (status !== 'published') throw new Refusal(409, 'This tournament is not published.');
  if (entered.active_entry_count + entered.captured_payment_count + entered.pending_payment_count > 0) {
    throw new Refusal(409, 'Players have entered this tournament. It can only be cancelled.');
  }
  Object.assign(recordOf(state.tournaments, tournamentId), { status: 'draft', published_at: null });
  return manageableTournament(state, tournamentId);
}

export function deleteDraft(state: State, tournamentId: string) {
  const tournament = recordOf(state.tournaments, tournamentId);
  if (tournament.status !== 'draft') throw new Refusal(409, 'Only a draft can be deleted.');
  if (placesIn(state, tournament).length > 0) {
    throw new Refusal(409, 'Players once entered this tournament, so it has to be kept.');
  }
  state.tournaments.splice(state.tournaments.indexOf(tournament), 1);
}

/** Calls a tournament off: ends every entry, gives back what was paid, and tells all who were to play. */
export function cancelTournament(state: State, tournamentId: string, reason: string): TournamentCancelResult {
  if (!['published', 'closed'].includes(manageableTournament(state, tournamentId).status)) {
    throw new Refusal(409, 'This tournament can no longer be cancelled.');
  }
  const tournament = recordOf(state.tournaments, tournamentId);
  tournament.status = 'cancelled';
  const live = placesIn(state, tournament).filter(({ cancelled_at }) => cancelled_at === null);
  for (const player of new Set(live.flatMap(playersIn))) {
    tellPlayer(state, player, {
      notification_type: 'tournament_cancelled',
      title: `${tournament.name} is off`,
      body: reason,
      academy_id: tournament.academy_id,
      action_url: `/tournament/${tournament.id}`,
    });
  }
  const refunds = live.map((place) => cancelPlace(state, place, `Tournament cancelled: ${reason}`));
  return {
    tournament: manageableTournament(state, tournamentId),
    refunded_amount_minor: refunds.reduce((sum, amount) => sum + amount, 0),
  };
}

/** Teams and single players alike, the oldest first. */
export const managedEntries = (state: State, tournamentId: string) =>
  placesIn(state, recordOf(state.tournaments, tournamentId))
    .toSorted((a, b) => (a.created_at < b.created_at ? -1 : 1))
    .map((place) => managedEntry(state, place));

function managedEntry(state: State, place: Place): ManagedEntry {
  const players = playersIn(place).map((id) => recordOf(state.players, id));
  const names = players.map(({ full_name }) => full_name);
  const isTeam = 'participants' in place;
  return {
    id: place.id,
    entry_type: isTeam ? 'team' : 'individual',
    display_name: (isTeam && place.team_name) || names.slice(0, 1).join(),
    status: statusOfPlace(state, place),
    payment_status: paymentStatus(state, place),
    participant_count: players.length,
    participants: players.map((player) => ({
      player_id: player.id,
      player_name: player.full_name,
      profile_image_url: photoOf(state, player),
    })),
    participant_names: names,
  };
}

/** The captain first, without those who have declined or were withdrawn. */
const playersIn = (place: Place) =>
  'participants' in place
    ? place.participants
        .filter(({ status }) => status === 'accepted' || status === 'pending')
        .map(({ player_id }) => player_id)
    : [place.player_id];

function paymentStatus(state: State, place: Place) {
  const captured = paymentsFor(state, place.id).filter(({ captured_at }) => captured_at);
  if (captured.length > 0) return captured.some((payment) => keptAmount(payment) > 0) ? 'captured' : 'refunded';
  const isFree = recordOf(state.tournaments, place.tournament_id).registration_fee_minor === 0;
  return isFree || place.cancelled_at ? 'not_required' : 'pending';
}
