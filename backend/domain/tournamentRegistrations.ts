/*
 * Keeps the registrations of single players, from signing up to giving up, and lists where a
 * player has taken part. Registering reads the tournament as players see it, looks for a place
 * already held, runs the checks and only then adds a record to the state. Reading and cancelling
 * share one lookup, so both act on the same registration. Status and amount due are worked out at
 * each reading.
 */
import { type TournamentHistoryItem } from '@/core/api/records/playerHistory';
import { type EntryDetails, type TournamentRegistration } from '@/core/api/records/tournament';
import { type Login } from '@backend/records/logins';
import { type Player } from '@backend/records/players';
import { type TournamentRegistrationRecord } from '@backend/records/tournaments';
import { Refusal } from '@backend/refusal';
import { recordOf, type State } from '@backend/state';

import { decisivePayment } from './payments';
import { actsFor, ownPlayer, shareLogin } from './players';
import {
  cancelPlace,
  checkAnswers,
  checkEligible,
  checkMayGiveUp,
  newPlace,
  registrationStatus,
  statusOfPlace,
} from './tournamentPlaces';
import { tournamentFor } from './tournaments';

/**
 * Registers a player of the login. To ask twice for the same player changes nothing. A login has one registration at a
 * time, whoever has made it: another guardian of the player may act for others too.
 */
export function registerForTournament(
  state: State,
  login: Login,
  tournamentId: string,
  { player_id, registration_details_json }: { player_id: string; registration_details_json: EntryDetails },
) {
  const tournament = tournamentFor(state, tournamentId);
  const player = ownPlayer(state, login, player_id);
  if (tournament.max_players_per_entry > 1) throw new Refusal(409, `${tournament.name} is for teams.`);
  // The search compares players, not the login that asks: a live registration counts as soon as
  // its player shares a login with this one. Cancelled ones are passed over, so a place that was
  // given up doesn't block a new one.
  const held = state.tournamentRegistrations.find(
    (other) =>
      other.tournament_id === tournamentId &&
      other.cancelled_at === null &&
      shareLogin(state, player, recordOf(state.players, other.player_id)),
  );
  if (held) {
    // This returns before the checks below, so a repeated request isn't tested again and the
    // answers it brings are dropped.
    if (held.player_id === player.id) return registrationOf(state, held);
    const other = recordOf(state.players, held.player_id);
    // The remedy depends on whether this login could cancel the other registration itself. A
    // guardian who shares only the new player with the other family can't, and is told who can.
    const remedy = actsFor(login, other)
      ? 'Cancel that registration first.'
      : `Only another guardian of ${player.full_name} can cancel that registration.`;
    throw new Refusal(409, `${other.full_name} is registered for ${tournament.name} already. ${remedy}`);
  }
  // Both checks come before the push, so a refusal leaves no registration in the list.
  checkEligible(tournament, player);
  checkAnswers(tournament, registration_details_json);
  const registration = { ...newPlace(state, tournament), player_id: player.id, details: registration_details_json };
  state.tournamentRegistrations.push(registration);
  return registrationOf(state, registration);
}

/** The one that a player of the login has, else the one that was given up last. */
export function myRegistration(state: State, login: Login, tournamentId: string) {
  const registration = findOwn(state, login, tournamentId);
  return registration ? registrationOf(state, registration) : null;
}

function registrationOf(state: State, registration: TournamentRegistrationRecord): TournamentRegistration {
  const { id, player_id, tournament_id } = registration;
  const status = registrationStatus(state, registration);
  const { registration_fee_minor } = recordOf(state.tournaments, tournament_id);
  // The whole fee is due unless the status is registered or cancelled: with a fee of 50000, a
  // registered player owes 0 and one still pending owes 50000. The fee comes from the tournament
  // as it is now, not from the registration.
  return {
    id,
    player_id,
    status,
    amount_due_minor: ['registered', 'cancelled'].includes(status) ? 0 : registration_fee_minor,
    payment_transaction_id: decisivePayment(state, id)?.id ?? null,
  };
}

function findOwn(state: State, login: Login, tournamentId: string) {
  const own = state.tournamentRegistrations.filter(
    ({ tournament_id, player_id }) =>
      tournament_id === tournamentId && actsFor(login, recordOf(state.players, player_id)),
  );
  // New registrations are pushed at the end, so without a live one this takes the last one made.
  // With none at all the result is undefined, which becomes null for a reader and a 404 on
  // cancelling.
  return own.find(({ cancelled_at }) => cancelled_at === null) ?? own.at(-1);
}

export function cancelRegistration(state: State, login: Login, tournamentId: string) {
  const registration = findOwn(state, login, tournamentId);
  if (!registration) throw new Refusal(404, 'This registration is not available.');
  // The lookup may hand over a registration that is cancelled already, so this check meets those
  // too. It must run before the place is cancelled, as a refusal here has to leave it untouched.
  checkMayGiveUp(state, registration);
  cancelPlace(state, registration);
}

/** Where a player takes or took part, everywhere or at one academy's; the newest first. A team that forms isn't in yet. */
export const tournamentsOf = (state: State, { id }: Player, academyId?: string): TournamentHistoryItem[] =>
  [
    ...state.tournamentRegistrations.filter(({ player_id }) => player_id === id),
    ...state.tournamentEntries.filter(({ participants }) =>
      participants.some(({ player_id, status }) => player_id === id && status === 'accepted'),
    ),
  ]
    .toSorted((a, b) => (a.created_at < b.created_at ? 1 : -1))
    .flatMap((place) => {
      const { name, sport_type, start_date, end_date, academy_id } = recordOf(state.tournaments, place.tournament_id);
      const status = statusOfPlace(state, place);
      // An empty list makes flatMap drop the place, while an object is kept as one item. Without
      // an academyId, places at every academy stay.
      if (status === 'pending_team_confirmation' || (academyId && academy_id !== academyId)) return [];
      return { tournament_registration_id: place.id, tournament_name: name, sport_type, start_date, end_date, status };
    });
