import {
  type EntryDetails,
  type ParticipantStatus,
  type Tournament,
  type TournamentEntryStatus,
  type TournamentRegistrationStatus,
} from '@/core/api/records/tournament';
import { areRegistrationFieldsComplete, getRegistrationFields } from '@/core/domain/entryQuestions';
import { getTeammateIssue, getTournamentEligibilityIssue } from '@/core/domain/tournamentEligibility';
import { type Player } from '@backend/records/players';
import {
  type TournamentEntryRecord,
  type TournamentPlace,
  type TournamentRecord,
  type TournamentRegistrationRecord,
} from '@backend/records/tournaments';
import { Refusal } from '@backend/refusal';
import { itemsWith, recordOf, type State } from '@backend/state';

import { checkTakesNew, isOpenToPlayers } from './academyStatus';
import { tellPlayer } from './notifications';
import { hasPaid, keptAmount, paymentsFor, type Purchase, refundPayment, unpaidStatus, voidPayments } from './payments';

type Place = TournamentRegistrationRecord | TournamentEntryRecord;

const placesWith = (state: State, key: 'id' | 'tournament_id', value: string): Place[] => [
  ...itemsWith(state.tournamentRegistrations, key, value),
  ...itemsWith(state.tournamentEntries, key, value),
];

/** How a player who takes part alone stands. */
export function registrationStatus(state: State, place: TournamentPlace): TournamentRegistrationStatus {
  if (place.cancelled_at) return 'cancelled';
  const payments = paymentsFor(state, place.id);
  return isFree(recordOf(state.tournaments, place.tournament_id)) || payments.some(hasPaid)
    ? 'registered'
    : unpaidStatus(payments);
}

/** A team has to be complete, and to know who comes, before it can be paid for. Where there is no fee, it gets in by itself. */
export function statusOfPlace(state: State, place: Place): TournamentEntryStatus {
  const status = registrationStatus(state, place);
  if (!('participants' in place)) return status;
  const tournament = recordOf(state.tournaments, place.tournament_id);
  const isForming =
    status === 'registered'
      ? isFree(tournament) && !place.entered_at
      : status === 'pending_payment' && (lacksPlayers(tournament, place) || hasPlayers(place, 'pending'));
  return isForming ? 'pending_team_confirmation' : status;
}

export const isFree = ({ registration_fee_minor }: TournamentRecord) => registration_fee_minor === 0;

export const lacksPlayers = (tournament: TournamentRecord, entry: TournamentEntryRecord) =>
  playersIn(entry).length < (tournament.min_squad_size ?? tournament.min_players_per_entry);

const hasPlayers = ({ participants }: TournamentEntryRecord, wanted: ParticipantStatus) =>
  participants.some(({ status }) => status === wanted);

/** Those who play. */
export const playersIn = (place: Place) =>
  'participants' in place
    ? place.participants.filter(({ status }) => status === 'accepted').map(({ player_id }) => player_id)
    : [place.player_id];

export const placesIn = (state: State, { id }: TournamentRecord) => placesWith(state, 'tournament_id', id);

/** Those of a player that haven't ended: alone, in a team, or invited to one. */
export const placesOf = (state: State, { id }: Player): Place[] => [
  ...state.tournamentRegistrations.filter(({ player_id, cancelled_at }) => player_id === id && !cancelled_at),
  ...state.tournamentEntries.filter(
    ({ participants, cancelled_at }) =>
      !cancelled_at && participants.some(({ player_id, status }) => player_id === id && status !== 'cancelled'),
  ),
];

/** Who has entered for good, as organisers count them. */
export const countEntries = (state: State, tournament: TournamentRecord) =>
  placesIn(state, tournament).filter((place) => statusOfPlace(state, place) === 'registered').length;

/** Whether it is paid for, or will be in cash. Who hasn't paid yet takes nobody's place. */
const isIn = (state: State, place: Place) =>
  ['registered', 'pending_cash_approval'].includes(statusOfPlace(state, place));

/** How many places are taken. */
export const countTaken = (state: State, tournament: TournamentRecord) =>
  placesIn(state, tournament).filter((place) => isIn(state, place)).length;

const isFull = (state: State, tournament: TournamentRecord) =>
  tournament.capacity !== null && countTaken(state, tournament) >= tournament.capacity;

/** From the first day of play on, who has entered has entered. */
export const hasBegun = (state: State, { start_date }: TournamentRecord) => start_date <= state.clock.date();

/** Whether a player may still enter: in time, and while there is a place. */
export function isOpen(state: State, tournament: TournamentRecord) {
  const { academy_id, status, registration_opens_at: opens, registration_closes_at: closes } = tournament;
  const now = state.clock.now();
  return (
    status === 'published' &&
    isOpenToPlayers(recordOf(state.academies, academy_id)) &&
    !hasBegun(state, tournament) &&
    (opens === null || Date.parse(opens) <= now) &&
    (closes === null || Date.parse(closes) >= now) &&
    !isFull(state, tournament)
  );
}

/** The organiser's categories keep some players out, and some out of a captain's team. */
export function checkEligible(tournament: TournamentRecord, player: Player, captain?: Player) {
  const issue = captain
    ? getTeammateIssue(player, captain, tournament)
    : getTournamentEligibilityIssue(player, tournament);
  if (issue) throw new Refusal(409, issue);
}

/** Why those who play no longer fit: a profile has been corrected since, or the tournament changed. */
export function findMisfit(state: State, tournament: TournamentRecord, place: Place) {
  const [first, ...others] = playersIn(place).map((id) => recordOf(state.players, id));
  const misfits = [
    { player: first, issue: getTournamentEligibilityIssue(first, tournament) },
    ...others.map((player) => ({ player, issue: getTeammateIssue(player, first, tournament) })),
  ];
  const misfit = misfits.find(({ issue }) => issue !== '');
  return misfit && `${misfit.player?.full_name} can’t enter. ${misfit.issue}`;
}

/** What the organiser must know of an entry. */
export function checkAnswers(tournament: Tournament, answers: EntryDetails) {
  if (areRegistrationFieldsComplete(getRegistrationFields(tournament), answers)) return;
  throw new Refusal(422, 'Complete the required entry details before registering.');
}

/** A new place, if there is one. */
export function newPlace(state: State, tournament: TournamentRecord): TournamentPlace {
  checkTakesNew(recordOf(state.academies, tournament.academy_id));
  if (!isOpen(state, tournament)) {
    throw new Refusal(
      409,
      isFull(state, tournament) ? `${tournament.name} is full.` : 'Registration for this tournament is not open.',
    );
  }
  return {
    id: state.newId(),
    tournament_id: tournament.id,
    created_at: state.clock.instant(),
    cancelled_at: null,
  };
}

/**
 * Ends a place: nobody can pay for it any more, and what was paid goes back. Answers that sum. To hear it twice changes
 * nothing.
 */
export function cancelPlace(state: State, place: Place, reason = 'Cancelled by player') {
  if (place.cancelled_at) return 0;
  place.cancelled_at = state.clock.instant();
  closeInvitations(place);
  voidPayments(state, place.id, reason);
  const paid = paymentsFor(state, place.id).filter((payment) => keptAmount(payment) > 0);
  const refunded = paid.reduce((sum, payment) => sum + keptAmount(payment), 0);
  const { id, name: label } = recordOf(state.tournaments, place.tournament_id);
  for (const payment of paid) refundPayment(state, payment, { label, reason, action_url: `/tournament/${id}` });
  return refunded;
}

/** Who has played can't have the fee back. */
export function checkMayGiveUp(state: State, place: Place) {
  const tournament = recordOf(state.tournaments, place.tournament_id);
  if (hasBegun(state, tournament) && statusOfPlace(state, place) === 'registered') {
    throw new Refusal(409, `${tournament.name} has begun. Your place can no longer be given up.`);
  }
}

/** Who hasn't answered can join no more. */
export function closeInvitations(place: Place) {
  if (!('participants' in place)) return;
  for (const participant of place.participants) {
    if (participant.status === 'pending') participant.status = 'cancelled';
  }
}

/** Why nobody can pay for a place any more, nor join its team. */
export function obstacleTo(state: State, place: Place) {
  const tournament = recordOf(state.tournaments, place.tournament_id);
  if (hasBegun(state, tournament)) return `${tournament.name} has begun. Nobody can enter any more.`;
  return isFull(state, tournament) && !isIn(state, place) ? `${tournament.name} is full.` : undefined;
}

/** Tells those who play that they are in, or who has joined them since. */
export function welcomePlayers(state: State, place: Place, players = playersIn(place)) {
  const { id, name, academy_id } = recordOf(state.tournaments, place.tournament_id);
  for (const playerId of players) {
    const { login_id, full_name } = recordOf(state.players, playerId);
    tellPlayer(state, playerId, {
      notification_type: 'tournament_registered',
      title: `See you at ${name}`,
      body: login_id ? 'Your registration is complete.' : `${full_name} is registered.`,
      academy_id,
      action_url: `/tournament/${id}`,
    });
  }
}

export function placePurchase(state: State, placeId: string): Purchase {
  const [place] = placesWith(state, 'id', placeId);
  if (!place) throw new Refusal(404, 'This registration is not available.');
  const tournament = recordOf(state.tournaments, place.tournament_id);
  const player_id = 'participants' in place ? place.captain_player_id : place.player_id;
  return {
    player_id,
    academy_id: tournament.academy_id,
    amount_minor: tournament.registration_fee_minor,
    label: tournament.name,
    sport_type: tournament.sport_type,
    action_url: `/tournament/${tournament.id}`,
    status: statusOfPlace(state, place),
    // A tournament counts all its places for it, and a report asks for the label alone.
    get obstacle() {
      return obstacleTo(state, place) ?? findMisfit(state, tournament, place);
    },
    whenPaid: () => {
      closeInvitations(place);
      welcomePlayers(state, place);
    },
    // The player may pay another way.
    whenCashRefused: () => {},
  };
}
