import { academyApi } from '@/core/api/academyApi';
import { type Academy } from '@/core/api/records/academy';
import { type PlayerProfile } from '@/core/api/records/player';
import {
  type EntryDetails,
  type Tournament,
  type TournamentEntry,
  type TournamentRegistration,
} from '@/core/api/records/tournament';
import { tournamentApi } from '@/core/api/tournamentApi';
import { areRegistrationFieldsComplete, getRegistrationFields } from '@/core/domain/entryQuestions';
import { formatPrice, titleCase } from '@/core/format';
import { type RouteParams } from '@/core/navigation/routes';
import { type Price } from '@/payments/payments';
import { getClosure } from '@/tournaments/shared/closure';
import { complaintAboutOther, loadPlaces, unlessCancelled } from '@/tournaments/shared/places';
import { activeParticipants, isForTeams, type RosterPlayer, squadLimitsOf } from '@/tournaments/shared/roster';

export type EntryReview = {
  tournament: Tournament;
  academy: Academy;
  /** The login's players. */
  profiles: PlayerProfile[];
  /** Neither of the two has been cancelled. */
  entry?: TournamentEntry;
  registration?: TournamentRegistration;
  academyClosure?: string;
  /** What has happened since may be missing. */
  askedAt: Date;
};

export async function loadReview(tournamentId: string, accessToken: string): Promise<EntryReview> {
  const askedAt = new Date();
  const [{ entry, registration, ...places }, academy] = await Promise.all([
    loadPlaces(tournamentId, accessToken),
    // Both ask for the tournament, and the client sends one request.
    tournamentApi.get(tournamentId).then(({ academy_id }) => academyApi.get(academy_id)),
  ]);
  return {
    ...places,
    academy,
    entry: unlessCancelled(entry),
    registration: unlessCancelled(registration),
    askedAt,
  };
}

/** One of those who are about to enter. */
export type ShownPlayer = Pick<
  RosterPlayer,
  'player_id' | 'player_name' | 'player_gender' | 'player_profile_image_url'
>;

type Selection = Pick<RouteParams<'/tournament-review'>, 'playerIds' | 'playerId' | 'playerName'>;

/** Who has accepted to play in a team, else those whom the address names. Alone, the first is the one who registers. */
export function getRoster(
  { tournament, profiles, entry, registration }: EntryReview,
  { playerIds = [], playerId, playerName }: Selection,
): ShownPlayer[] {
  const accepted = entry && activeParticipants(entry).filter(hasAccepted);
  if (accepted?.length) return accepted;
  const selected =
    playerIds.length > 0 ? playerIds : [playerId ?? registration?.player_id].filter((id) => id !== undefined);
  return (isForTeams(tournament) ? selected : selected.slice(0, 1)).map((id, index) => {
    const profile = profiles.find((candidate) => candidate.id === id);
    const unknown = index === 0 ? (playerName ?? 'Selected player') : `Player ${index + 1}`;
    return {
      player_id: id,
      player_name: profile?.full_name ?? unknown,
      player_gender: profile?.gender ?? null,
      player_profile_image_url: profile?.profile_image_url ?? null,
    };
  });
}

const hasAccepted = ({ role, status }: RosterPlayer) => role === 'captain' || status === 'accepted';

/** What a team lacks before it can be paid for. */
export function getTeamObstacle(tournament: Tournament, entry: TournamentEntry | undefined) {
  if (!entry) return 'Team setup is incomplete. Add teammates before payment.';
  const active = activeParticipants(entry);
  if (!active.every(hasAccepted)) return 'All teammates must accept before review can proceed.';
  return active.length < squadLimitsOf(tournament).least
    ? 'Team setup changed. Add an accepted teammate before payment.'
    : undefined;
}

/** The one who registers, or leads the team, with the answers to the organiser's questions. */
type Entrant = { playerId?: string; answers?: EntryDetails };

/** Why the entry that is shown can't be paid for yet. A link may lack what the organiser has to know. */
export function getObstacle(review: EntryReview, { playerId, answers = {} }: Entrant, now: Date) {
  const { tournament, profiles, entry, registration } = review;
  if (!isForTeams(tournament)) {
    const isComplete = registration ?? areRegistrationFieldsComplete(getRegistrationFields(tournament), answers);
    return isComplete
      ? complaintAboutOther(review, playerId, now)
      : 'Complete the required entry details before registering.';
  }
  if (entry && !profiles.some(({ id }) => id === entry.captain_player_id))
    return 'Only the captain can pay for the team.';
  return getTeamObstacle(tournament, entry);
}

/** What the user should know before paying. */
export const getWarning = (review: EntryReview, entrant: Entrant, now: Date) =>
  getClosure(review.tournament, now, review) ?? getObstacle(review, entrant, now);

/** The fee is one amount for the whole entry, and nothing comes on top. */
export function getFeeBreakdown({ price_minor, currency_code }: Price) {
  const fee = formatPrice(price_minor, currency_code, 'always');
  const nothing = formatPrice(0, currency_code, 'always');
  return { entryFee: fee, platformFee: nothing, tax: nothing, total: fee };
}

/** The answers to the organiser's questions, in words. */
export const getEntryDetails = (details: Record<string, unknown>) =>
  Object.entries(details).map(([name, answer]) => ({ label: titleCase(name), value: answerText(answer) }));

function answerText(answer: unknown) {
  if (Array.isArray(answer)) return answer.join(', ');
  if (typeof answer === 'boolean') return answer ? 'Confirmed' : 'Not confirmed';
  return typeof answer === 'string' || typeof answer === 'number' ? String(answer) : '-';
}
