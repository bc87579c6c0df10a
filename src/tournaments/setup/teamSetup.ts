import { type PlayerProfile } from '@/core/api/records/player';
import { type Tournament, type TournamentEntry, type TournamentRegistration } from '@/core/api/records/tournament';
import { tournamentApi } from '@/core/api/tournamentApi';
import { toTakeOver } from '@/tournaments/shared/closure';
import { type PendingTeamSetup, readPendingTournamentTeamSetup } from '@/tournaments/shared/pendingTeamSetup';
import { complaintAboutOther, loadPlaces, unlessCancelled } from '@/tournaments/shared/places';
import { squadLimitsOf } from '@/tournaments/shared/roster';

import { defaultCaptain, standingOf } from './entryRules';
import { linkedCandidate, rememberedTeammates, type Teammate, teammatesIn } from './teammates';

export type TeamSetup = {
  tournament: Tournament;
  /** The login's players. */
  profiles: PlayerProfile[];
  /** The team in which one of them plays, unless it was given up. */
  entry?: TournamentEntry;
  /** That of a player who takes part alone, paid for or not. */
  registration?: TournamentRegistration;
  /** What this device remembers of a team, where the backend has none. */
  remembered?: PendingTeamSetup;
  academyClosure?: string;
};

/** The scope names the player whose unfinished team this device may know. */
export async function loadTeamSetup(
  tournamentId: string,
  accessToken: string,
  { scope }: { scope: string },
): Promise<TeamSetup> {
  const { entry: latest, registration, ...places } = await loadPlaces(tournamentId, accessToken);
  const found = unlessCancelled(latest);
  const entry = found && playsIn(found, places.profiles) ? found : undefined;
  const remembered = entry ? undefined : await readPendingTournamentTeamSetup(tournamentId, scope);
  return { ...places, entry, registration: unlessCancelled(registration), remembered };
}

/** Whom others have merely invited may lead a team of their own. */
const playsIn = ({ participants }: TournamentEntry, profiles: PlayerProfile[]) =>
  participants.some(
    ({ player_id, role, status }) =>
      (role === 'captain' || status === 'accepted') && profiles.some(({ id }) => id === player_id),
  );

/** The team that a captain has begun already: in an earlier press, whose answer may have got lost, or on another phone. */
export async function findTeamOf(captain: PlayerProfile, tournamentId: string, accessToken: string) {
  const entry = unlessCancelled(await tournamentApi.getMyEntry(tournamentId, accessToken));
  return entry?.captain_player_id === captain.id ? entry : undefined;
}

/** Who leads, or enters alone: whom the user has chosen, else who has begun to enter, else whoever may. */
export function captainOf(
  { profiles, tournament, entry, registration, remembered }: TeamSetup,
  chosenId?: string,
  activeId?: string,
) {
  const wanted = [chosenId, entry?.captain_player_id, registration?.player_id, remembered?.captainPlayerId];
  const profileOf = (playerId: string | undefined) => profiles.find(({ id }) => id === playerId);
  return wanted.map(profileOf).find(Boolean) ?? defaultCaptain(profiles, tournament, activeId);
}

/**
 * The captain's team as it stands. It begins on the backend with the first invitation; what this device remembers is no
 * more than who was in it. Another captain's team isn't shown, until that one is chosen again.
 */
export function teamOf({ tournament, profiles, entry, remembered }: TeamSetup, captain: PlayerProfile) {
  const limits = squadLimitsOf(tournament);
  const begun = entry?.captain_player_id === captain.id ? entry : undefined;
  const memory = remembered?.captainPlayerId === captain.id ? remembered : undefined;
  const asked = begun ? teammatesIn(begun.participants) : memory ? rememberedTeammates(memory) : [];
  const teammates = asked.map((teammate): Teammate => {
    const profile = profiles.find(({ id }) => id === teammate.id);
    return { ...teammate, ...(profile && linkedCandidate(profile)) };
  });
  return { limits, begun, teammates, standing: standingOf(teammates, limits) };
}

export type Team = ReturnType<typeof teamOf>;

/** What the login holds already for another player, or why a remembered team can't go on. */
export function getWarning(setup: TeamSetup, captain: PlayerProfile, { begun, teammates }: Team, now: Date) {
  if (begun) return undefined;
  const { tournament, profiles, entry } = setup;
  const complaint = complaintAboutOther(setup, captain.id, now);
  if (complaint) return complaint;
  if (entry) {
    const isIn = entry.status === 'registered';
    const end = isIn
      ? toTakeOver(tournament, now, 'Cancel that team first.')
      : 'It ends when you send a request for this one.';
    const leader = profiles.find(({ id }) => id === entry.captain_player_id)?.full_name ?? 'Another player';
    return `${leader} leads a team already. ${end}`;
  }
  return teammates.length > 0 ? 'This team has been given up. Cancel the setup to begin again.' : undefined;
}

export const toPendingTeamSetup = (
  captain: PlayerProfile,
  teamName: string,
  teammates: Teammate[],
): PendingTeamSetup => ({
  captainPlayerId: captain.id,
  captainPlayerName: captain.full_name || 'Captain',
  teamName: teamName.trim(),
  teammateIds: teammates.map(({ id }) => id),
  teammateNames: Object.fromEntries(teammates.map(({ id, full_name }) => [id, full_name])),
  inviteStatuses: Object.fromEntries(teammates.map(({ id, status }) => [id, status])),
  updatedAt: new Date().toISOString(),
});
