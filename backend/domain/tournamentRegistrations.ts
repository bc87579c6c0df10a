import { type TournamentHistoryItem } from '@/core/api/records/playerHistory';
import { type TournamentRegistration } from '@/core/api/records/tournament';
import { Refusal } from '@backend/refusal';
import { recordOf, type State } from '@backend/state';

import { type Login } from './logins';
import { paymentsFor } from './payments';
import { actsFor, type Player } from './players';
import { cancelPlace, newPlace, registrationStatus, statusOfPlace, type TournamentPlace } from './tournamentPlaces';
import { type TournamentRecord } from './tournaments';

/** A player who takes part alone. */
export type TournamentRegistrationRecord = TournamentPlace & { player_id: string };

export function registerForTournament(state: State, tournament: TournamentRecord, player: Player) {
  const registration = { ...newPlace(state, tournament), player_id: player.id };
  state.tournamentRegistrations.push(registration);
  return registration;
}

/** The one that a player of the login has, else the one that was given up last. */
export function myRegistration(state: State, login: Login, tournamentId: string): TournamentRegistration | null {
  const registration = findOwn(state, login, tournamentId);
  if (!registration) return null;
  const { id, player_id } = registration;
  const status = registrationStatus(state, registration);
  const { registration_fee_minor } = recordOf(state.tournaments, tournamentId);
  return {
    id,
    player_id,
    status,
    amount_due_minor: ['registered', 'cancelled'].includes(status) ? 0 : registration_fee_minor,
    payment_transaction_id: paymentsFor(state, id).at(-1)?.id ?? null,
  };
}

function findOwn(state: State, login: Login, tournamentId: string) {
  const own = state.tournamentRegistrations.filter(
    ({ tournament_id, player_id }) =>
      tournament_id === tournamentId && actsFor(login, recordOf(state.players, player_id)),
  );
  return own.find(({ cancelled_at }) => cancelled_at === null) ?? own.at(-1);
}

export function cancelRegistration(state: State, login: Login, tournamentId: string) {
  const registration = findOwn(state, login, tournamentId);
  if (!registration) throw new Refusal(404, 'This registration is not available.');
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
      if (status === 'pending_team_confirmation' || (academyId && academy_id !== academyId)) return [];
      return { tournament_registration_id: place.id, tournament_name: name, sport_type, start_date, end_date, status };
    });
