import { type PlayerProfile } from '@/core/api/records/player';
import { type Tournament } from '@/core/api/records/tournament';
import { isTournamentEligibleForPlayer } from '@/core/domain/tournamentEligibility';
import { titleCase } from '@/core/format';
import { lookUp } from '@/core/lookUp';
import { isIn } from '@/tournaments/shared/closure';
import { type SquadLimits, squadLimitsOf } from '@/tournaments/shared/roster';

import { type Teammate } from './teammates';
import { type Team } from './teamSetup';

/** Who enters unless the user says otherwise: the active player, or the first one who may. */
export function defaultCaptain(profiles: PlayerProfile[], tournament: Tournament, activeId: string | undefined) {
  const active = profiles.find(({ id }) => id === activeId);
  const eligible = profiles.filter((profile) => isTournamentEligibleForPlayer(profile, tournament));
  return active && eligible.includes(active) ? active : (eligible[0] ?? active ?? profiles[0]);
}

/** What a team needs beside its captain, or how many it needs. */
export function getRequirementText(tournament: Tournament, captain: PlayerProfile) {
  const genders: Partial<Record<string, string>> = {
    male: 'Male',
    female: 'Female',
    mixed: captain.gender === 'female' ? 'Male' : 'Female',
  };
  const gender = lookUp(genders, tournament.gender_category);
  const needed = gender ? `Gender: ${gender}` : `${squadLimitsOf(tournament).least} confirmed players`;
  return `Requirement for ${titleCase(tournament.tournament_type)}: ${needed}`;
}

/** How a roster stands. Who has rejected the invitation isn't counted, but has to be replaced or asked again. */
export function standingOf(teammates: Teammate[], { least, most }: SquadLimits) {
  const count = (wanted: Teammate['status']) => teammates.filter(({ status }) => status === wanted).length;
  const acceptedCount = 1 + count('approved');
  const activeCount = acceptedCount + count('pending');
  const isWaiting = activeCount > acceptedCount;
  const hasRejected = count('rejected') > 0;
  return {
    acceptedCount,
    activeCount,
    isFull: activeCount >= most,
    isWaiting,
    hasRejected,
    isReady: acceptedCount >= least && activeCount <= most && !isWaiting && !hasRejected,
  };
}

export type Standing = ReturnType<typeof standingOf>;

export function getRosterProgressText({ begun, standing, limits }: Pick<Team, 'begun' | 'standing' | 'limits'>) {
  const accepted = `${standing.acceptedCount}/${limits.most} players accepted.`;
  if (standing.acceptedCount >= limits.least) return `Roster ready. ${accepted}`;
  return begun && isIn(begun)
    ? `Your team keeps its place. ${accepted}`
    : `Payment unlocks after ${limits.least} players accept. Active requests: ${standing.activeCount}/${limits.most}.`;
}

export function getContinueLabel(isEligible: boolean, team: Standing | undefined) {
  if (!isEligible) return 'NOT ELIGIBLE';
  if (!team) return 'CONTINUE';
  if (team.isReady) return 'REVIEW ENTRY';
  return team.isWaiting && !team.hasRejected ? 'WAITING FOR APPROVAL' : 'TEAM NOT READY';
}
