import { type FoundPlayer, type PlayerProfile } from '@/core/api/records/player';
import { type EntryParticipant, type ParticipantStatus } from '@/core/api/records/tournament';
import { calculateAge, parseIsoDate } from '@/core/calendar';
import { containsText } from '@/core/domain/recordTexts';
import { joinTexts, titleCase } from '@/core/format';
import { type PendingTeamSetup, type TeammateInviteStatus } from '@/tournaments/shared/pendingTeamSetup';

/** Who may be asked to join a team. */
export type TeammateCandidate = Pick<PlayerProfile, 'id' | 'full_name'> &
  Partial<Pick<PlayerProfile, 'gender' | 'date_of_birth' | 'profile_image_url'>> & {
    /** Where the player comes from, or what became of the invitation. */
    rating: string;
  };

/** Who has been asked. */
export type Teammate = TeammateCandidate & { status: TeammateInviteStatus };

export const linkedCandidate = (profile: PlayerProfile): TeammateCandidate => ({
  ...profile,
  rating: profile.is_minor ? 'Linked Minor' : 'Linked Profile',
});

export const foundCandidate = (player: FoundPlayer): TeammateCandidate => ({
  ...player,
  rating: player.is_minor ? 'Guardian Linked Minor' : 'Kevrando Player',
});

export const mapParticipantStatus = (status: ParticipantStatus): TeammateInviteStatus =>
  ({ pending: 'pending', accepted: 'approved', declined: 'rejected', cancelled: 'rejected' } as const)[status];

const answers = { pending: 'Request sent', approved: 'Request accepted', rejected: 'Request rejected' };

function participantToCandidate(participant: EntryParticipant): Teammate {
  const status = mapParticipantStatus(participant.status);
  return {
    id: participant.player_id,
    full_name: participant.player_name,
    gender: participant.player_gender,
    date_of_birth: participant.player_date_of_birth,
    profile_image_url: participant.player_profile_image_url,
    rating: answers[status],
    status,
  };
}

/** All but those whose place was taken back. Who has declined stays, to be asked again or replaced. */
export const teammatesIn = (participants: EntryParticipant[]) =>
  participants.filter(({ role, status }) => role !== 'captain' && status !== 'cancelled').map(participantToCandidate);

/** As this device remembers them, which isn't much. */
export const rememberedTeammates = ({ teammateIds, teammateNames, inviteStatuses }: PendingTeamSetup): Teammate[] =>
  teammateIds.map((id) => ({
    id,
    full_name: teammateNames[id] ?? 'Invited player',
    rating: 'Request sent',
    status: inviteStatuses[id] ?? 'pending',
  }));

/** Those with this text in their name, each once. */
export function matchingCandidates(candidates: TeammateCandidate[], text: string) {
  const known = new Set<string>();
  return candidates.filter(({ id, full_name }) => {
    const isNew = !known.has(id);
    known.add(id);
    return isNew && text.trim() !== '' && containsText([full_name], text);
  });
}

/** "Female • 14 yrs • Linked Minor" */
export function candidateLine({ gender, date_of_birth, rating }: TeammateCandidate) {
  const birth = parseIsoDate(date_of_birth);
  const age = birth && calculateAge(birth, new Date());
  return joinTexts([gender ? titleCase(gender) : 'Open', age ? `${age} yrs` : '', rating], ' • ');
}

/** What a captain can do about the others. */
export type PlayerChange = { kind: 'send'; player: TeammateCandidate } | { kind: 'remove'; player: Teammate };

export type TeamChange = PlayerChange | { kind: 'cancel_setup' };
