import { type PlayerProfile } from '@/core/api/records/player';
import {
  type EntryParticipant,
  type Tournament,
  type TournamentEntry,
  type TournamentRegistration,
} from '@/core/api/records/tournament';
import { compareNames } from '@/core/domain/recordTexts';

import { hasBegun, isIn } from './closure';

/** One who plays, in a team or alone. */
export type RosterPlayer = Pick<
  EntryParticipant,
  'player_id' | 'player_name' | 'player_gender' | 'player_is_minor' | 'player_profile_image_url' | 'role' | 'status'
>;

export const isForTeams = ({ max_players_per_entry }: Tournament) => max_players_per_entry > 1;

/** How many players an entry may have, its captain among them. */
export type SquadLimits = { least: number; most: number };

export const squadLimitsOf = (tournament: Tournament): SquadLimits => ({
  least: tournament.min_squad_size ?? tournament.min_players_per_entry,
  most: tournament.max_squad_size ?? tournament.max_players_per_entry,
});

/** Whoever of a team that is in has deleted the account leaves a gap. */
export const lacksPlayers = (tournament: Tournament, { participants }: TournamentEntry) =>
  participants.filter(({ status }) => status === 'accepted').length < squadLimitsOf(tournament).least;

/** Who plays is settled when play begins. Before, a team that is in by a payment replaces no more than who has left it. */
export const isSettled = (tournament: Tournament, entry: TournamentEntry, now: Date) =>
  isIn(entry) &&
  (hasBegun(tournament, now) || (tournament.registration_fee_minor > 0 && !lacksPlayers(tournament, entry)));

/** Whether the captain of a team that is in may still ask others. */
export const mayGrow = (tournament: Tournament, entry: TournamentEntry, now: Date) =>
  !isSettled(tournament, entry, now) && activeParticipants(entry).length < squadLimitsOf(tournament).most;

/** Nobody is taken out of a team that is paid for, or will be in cash. */
export const isPaidFor = (tournament: Tournament, entry: TournamentEntry) =>
  isIn(entry) && tournament.registration_fee_minor > 0;

const rank = ({ role }: RosterPlayer) => (role === 'captain' ? 0 : 1);

/** The players of a team, without who has declined or was taken out: the captain first, the others by name. */
export const activeParticipants = ({ participants }: TournamentEntry) =>
  participants
    .filter(({ status }) => status !== 'cancelled' && status !== 'declined')
    .sort((a, b) => rank(a) - rank(b) || compareNames(a.player_name, b.player_name));

/** A team, or the one who has registered alone, who is among the login's players. */
export function buildRoster(
  entry: TournamentEntry | null,
  registration: TournamentRegistration | null,
  profiles: PlayerProfile[],
): RosterPlayer[] {
  if (entry) return activeParticipants(entry);
  if (!registration) return [];
  const profile = profiles.find(({ id }) => id === registration.player_id);
  return [
    {
      player_id: registration.player_id,
      player_name: profile?.full_name ?? 'Registered Player',
      player_gender: null,
      player_is_minor: false,
      player_profile_image_url: profile?.profile_image_url ?? null,
      role: 'captain',
      status: registration.status === 'registered' ? 'accepted' : 'pending',
    },
  ];
}
