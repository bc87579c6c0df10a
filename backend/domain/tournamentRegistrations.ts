import { type TournamentHistoryItem } from '@/core/api/records/playerHistory';
import { recordOf, type State } from '@backend/state';

import { type Player } from './players';
import { newPlace, statusOfPlace, type TournamentPlace } from './tournamentPlaces';
import { type TournamentRecord } from './tournaments';

/** A player who takes part alone. */
export type TournamentRegistrationRecord = TournamentPlace & { player_id: string };

export function registerForTournament(state: State, tournament: TournamentRecord, player: Player) {
  const registration = { ...newPlace(state, tournament), player_id: player.id };
  state.tournamentRegistrations.push(registration);
  return registration;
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
