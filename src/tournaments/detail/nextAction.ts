import { type PlayerProfile } from '@/core/api/records/player';
import {
  type EntryParticipant,
  type Tournament,
  type TournamentEntry,
  type TournamentRegistration,
} from '@/core/api/records/tournament';
import { getTournamentEligibilityIssue } from '@/core/domain/tournamentEligibility';
import { type Route } from '@/core/navigation/routes';
import { getTournamentRegistrationBlock, hasBegun, isGivenUpForGood } from '@/tournaments/shared/closure';
import { activeParticipants, squadLimitsOf } from '@/tournaments/shared/roster';

/** What the login holds in a tournament. Nothing that was cancelled is among it. */
export type Participation = {
  activeEntry?: TournamentEntry;
  activeRegistration?: TournamentRegistration;
  /** The login's players. */
  linkedProfiles: PlayerProfile[];
  /** One of the above, or a team that only this device knows of. */
  isRegistrationInProgress: boolean;
  academyClosure?: string;
};

export const noParticipation: Participation = { linkedProfiles: [], isRegistrationInProgress: false };

/** Who looks at the tournament, and what brought them there. */
export type Visit = {
  /** The active player. */
  playerId?: string;
  /** The invitation that a link has named. */
  invitationId?: string;
  /** Money was taken that the backend has yet to hear of: the player's own entry tells how it stands. */
  hasPaid?: boolean;
  /** The way back leads to the player's own entry, which needs no button here. */
  openedFromMyEvent?: boolean;
};

/** Why none of the login's players may enter. One who may is enough; who has no players yet is asked later. */
export function getLinkedProfileEligibilityMessage(profiles: PlayerProfile[], tournament: Tournament) {
  const issues = profiles.map((profile) => getTournamentEligibilityIssue(profile, tournament));
  return issues.includes('') ? undefined : issues[0];
}

/** The captain first. Who hasn't answered yet counts. */
export const getEntryPlayerIds = (entry: TournamentEntry) =>
  activeParticipants(entry).map(({ player_id }) => player_id);

/** Who wants whom: a guardian may act for several players. */
function getInvitationText({ participants, team_name }: TournamentEntry, { player_name }: EntryParticipant) {
  const captain = participants.find(({ role }) => role === 'captain')?.player_name ?? 'A captain';
  return `${captain} wants ${player_name} in ${team_name || 'the team'}.`;
}

/** A button of the bottom bar. */
export type Control = {
  act: 'go_on' | 'withdraw' | 'cancel_setup' | 'accept' | 'reject' | 'none';
  label: string;
  isDisabled?: boolean;
};

/** The one step that fits what the login holds in the tournament: what the bottom bar offers, and where it leads. */
export function getNextAction(tournament: Tournament, participation: Participation, visit: Visit, now: Date) {
  const {
    activeEntry: entry,
    activeRegistration: registration,
    isRegistrationInProgress,
    academyClosure,
  } = participation;
  const { playerId, invitationId, hasPaid = false, openedFromMyEvent } = visit;

  // A link may name an invitation that is another's to answer, and the captain needn't be the active player.
  const own = new Set([playerId, ...participation.linkedProfiles.map(({ id }) => id)]);
  const places = entry?.participants.filter(({ player_id }) => own.has(player_id)) ?? [];
  const isMember = places.some(({ status }) => status === 'accepted');
  const isEntryCaptain = entry !== undefined && own.has(entry.captain_player_id);
  const invitations = places.filter(({ status }) => status === 'pending');
  const pendingInvitation =
    invitations.find(({ id }) => id === invitationId) ??
    invitations.find(({ player_id }) => player_id === playerId) ??
    // A captain goes on with the team first.
    (isEntryCaptain ? undefined : invitations[0]);

  const isParticipantOnly = entry !== undefined && !isEntryCaptain;
  /** A team is its captain's to pay for and to end. */
  const ownStatuses = [isEntryCaptain ? entry.status : undefined, registration?.status];

  const isRegistered = ownStatuses.includes('registered');
  const canWithdrawEntry = isRegistered && !hasBegun(tournament, now);
  const hasPendingCashRequest = ownStatuses.includes('pending_cash_approval');
  const canReview = ownStatuses.includes('pending_payment');
  const canCancelRegistrationSetup =
    canReview ||
    ownStatuses.includes('pending_team_confirmation') ||
    (isRegistrationInProgress && !entry && !registration);

  const registrationBlock = getTournamentRegistrationBlock(tournament, now, { entry, registration, academyClosure });
  const eligibilityMessage = getLinkedProfileEligibilityMessage(participation.linkedProfiles, tournament);

  const blocked = registrationBlock?.label ?? (eligibilityMessage && 'NOT ELIGIBLE');
  const canOpenMyEvent =
    isRegistered ||
    hasPendingCashRequest ||
    (isMember && entry?.status === 'registered') ||
    (hasPaid && (blocked !== undefined || !(entry ?? registration)));

  const findControls = (): Control[] => {
    const reject: Control = { act: 'reject', label: 'REJECT REQUEST' };
    if (pendingInvitation && !blocked) return [{ act: 'accept', label: 'ACCEPT REQUEST' }, reject];
    if (canOpenMyEvent) {
      return [
        ...(openedFromMyEvent ? [] : [{ act: 'go_on', label: 'MY EVENT' } as const]),
        ...(canWithdrawEntry ? [{ act: 'withdraw', label: 'WITHDRAW PARTICIPATION' } as const] : []),
      ];
    }
    const givingUp: Control[] = canCancelRegistrationSetup
      ? [{ act: 'cancel_setup', label: 'CANCEL REGISTRATION SETUP' }]
      : [];
    if (blocked) {
      // An academy that closes keeps nobody waiting.
      const wayOut = pendingInvitation ? [reject] : givingUp;
      return [{ act: 'none', label: blocked, isDisabled: true }, ...(academyClosure ? wayOut : [])];
    }
    const label = getDetailActionLabel({ canReview, isParticipantOnly, isRegistrationInProgress });
    return [{ act: 'go_on', label, isDisabled: isParticipantOnly }, ...givingUp];
  };

  const destination = (): Route => {
    const { id: tournamentId } = tournament;
    const from: Route = { pathname: '/tournament/[id]', params: { id: tournamentId } };
    if (canOpenMyEvent) return { pathname: '/my-tournament', params: { tournamentId, from } };
    if (isEntryCaptain && entry.status === 'pending_payment') {
      const playerIds = getEntryPlayerIds(entry);
      const teamName = entry.team_name || 'Team Entry';
      if (playerIds.length >= squadLimitsOf(tournament).least) {
        return { pathname: '/tournament-review', params: { tournamentId, playerIds, teamName } };
      }
    }
    if (registration?.status === 'pending_payment') {
      const { player_id: player } = registration;
      return { pathname: '/tournament-review', params: { tournamentId, playerIds: [player], playerId: player } };
    }
    return { pathname: '/tournament-player', params: { tournamentId, from } };
  };

  const controls = findControls();
  const canAnswer = controls.some(({ act }) => act === 'reject');
  return {
    pendingInvitation,
    /** The link's invitation is to another team than the one that concerns the login most. */
    isInvitedElsewhere:
      entry !== undefined && invitationId !== undefined && !entry.participants.some(({ id }) => id === invitationId),
    /** The captain has taken the link's invitation back, or has ended the team, or it was answered. */
    isInvitationOver: entry === undefined && invitationId !== undefined,
    invitationText: canAnswer && entry && pendingInvitation ? getInvitationText(entry, pendingInvitation) : undefined,
    isEntryCaptain,
    canOpenMyEvent,
    canWithdrawEntry,
    isGivenUpForGood: isGivenUpForGood(tournament, now),
    registrationBlock,
    eligibilityMessage,
    controls,
    destination: destination(),
  };
}

export type NextAction = ReturnType<typeof getNextAction>;

function getDetailActionLabel(held: Record<'canReview' | 'isParticipantOnly' | 'isRegistrationInProgress', boolean>) {
  if (held.canReview) return 'REVIEW ENTRY';
  if (held.isParticipantOnly) return 'PARTICIPATION PENDING';
  return held.isRegistrationInProgress ? 'CONTINUE TEAM SETUP' : 'REGISTER NOW';
}
