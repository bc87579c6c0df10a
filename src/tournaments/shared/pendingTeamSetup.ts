import { parseJson } from '@/core/parseJson';
import { type AuthSession } from '@/core/session/authSession';
import { deleteText, readText, writeText } from '@/platform/secureStore';

export type TeammateInviteStatus = 'pending' | 'approved' | 'rejected';

/** A captain's unfinished team for one tournament, as this device remembers it. The backend's own entry goes before it. */
export type PendingTeamSetup = {
  captainPlayerId: string;
  captainPlayerName: string;
  /** May be empty. */
  teamName: string;
  /** In the order of the roster, without the captain. */
  teammateIds: string[];
  /** Both by player id. */
  teammateNames: Record<string, string>;
  inviteStatuses: Record<string, TeammateInviteStatus>;
  /** An instant. */
  updatedAt: string;
};

/** Whose setups these are: the active player's. */
export const teamSetupScope = (session: AuthSession | undefined) => session?.playerId ?? 'guest';

const keyOf = (tournamentId: string, scope: string) => `kevrando.tournament.teamSetup.${scope}.${tournamentId}`;

/** Deletes what can't be read. */
export async function readPendingTournamentTeamSetup(tournamentId: string, scope: string) {
  const text = await readText(keyOf(tournamentId, scope));
  if (!text) return undefined;
  const setup = parseJson(text);
  if (setup && typeof setup === 'object') return setup as PendingTeamSetup;
  await clearPendingTournamentTeamSetup(tournamentId, scope);
  return undefined;
}

export const writePendingTournamentTeamSetup = (tournamentId: string, scope: string, setup: PendingTeamSetup) =>
  writeText(keyOf(tournamentId, scope), JSON.stringify(setup));

export const clearPendingTournamentTeamSetup = (tournamentId: string, scope: string) =>
  deleteText(keyOf(tournamentId, scope));
