import { ApiError } from '@/core/api/client';
import { commerceApi } from '@/core/api/commerceApi';
import { type Payment } from '@/core/api/records/payment';
import { type PlayerProfile } from '@/core/api/records/player';
import {
  type ParticipationState,
  type Tournament,
  type TournamentEntry,
  type TournamentEntryStatus,
  type TournamentRegistration,
} from '@/core/api/records/tournament';
import { lookUp } from '@/core/lookUp';
import { type Route } from '@/core/navigation/routes';
import { type ShownPayment, type Standing } from '@/payments/takenPayments';
import { resultRoute } from '@/tournaments/result/placeStanding';
import { loadPlaces } from '@/tournaments/shared/places';
import { buildRoster, mayGrow } from '@/tournaments/shared/roster';
import { entryFee } from '@/tournaments/shared/tournamentTexts';

/** What the login holds in a tournament, as a team or as a player alone, also when that has been cancelled. */
export type MyTournament = {
  tournament: Tournament;
  entry: TournamentEntry | null;
  registration: TournamentRegistration | null;
  /** The login's players. */
  profiles: PlayerProfile[];
  /** What was paid for a place that has been cancelled since. */
  returned?: Payment;
  /** What this phone has paid, as long as it matters more than what was loaded. */
  taken?: ShownPayment;
  academyClosure?: string;
};

export async function loadMyTournament(tournamentId: string, accessToken: string): Promise<MyTournament> {
  const places = await loadPlaces(tournamentId, accessToken);
  const { status, payment_transaction_id: paymentId } = places.entry ?? places.registration ?? {};
  const returned =
    status === 'cancelled' && paymentId
      ? await commerceApi.getPayment(paymentId, accessToken).catch(unlessPrivate)
      : undefined;
  return { ...places, returned };
}

/**
 * The payment of a team is its captain's alone to read, also when the captain has deleted the account. Whatever else fails
 * must not read as money that was kept.
 */
const unlessPrivate = (failure: unknown) => {
  if (failure instanceof ApiError && [403, 404].includes(failure.status)) return undefined;
  throw failure;
};

export type EntryStatus = ParticipationState | 'payment_taken' | 'cancelled';

const statuses: Record<TournamentEntryStatus, EntryStatus> = {
  registered: 'registered',
  pending_payment: 'payment_due',
  pending_cash_approval: 'cash_approval_pending',
  pending_team_confirmation: 'in_progress',
  cancelled: 'cancelled',
};

/** A team goes before a registration. */
export function getEntryStatus({ tournament, entry, registration, taken }: MyTournament): EntryStatus {
  if (tournament.status === 'cancelled') return 'cancelled';
  const place = entry ?? registration;
  const status = (place && lookUp(statuses, place.status)) ?? 'in_progress';
  return taken && !['registered', 'cancelled'].includes(status) ? 'payment_taken' : status;
}

/** Somebody has begun to enter, and has yet to pay or to find a team. */
export const isUnfinished = (status: EntryStatus) => status === 'payment_due' || status === 'in_progress';

export const statusLabels: Record<EntryStatus, string> = {
  registered: 'REGISTERED',
  payment_due: 'PAYMENT DUE',
  payment_taken: 'PAYMENT TAKEN',
  cash_approval_pending: 'CASH APPROVAL',
  in_progress: 'IN PROGRESS',
  cancelled: 'CANCELLED',
};

const standingLabels: Record<Standing, string> = {
  unconfirmed: 'Not confirmed yet',
  refused: 'Not confirmed',
  foreign: 'Not confirmed yet',
  captured: 'Paid',
  refunded: 'Refunded',
};

/** Nothing for who has paid nothing for a place that has ended. */
export function getPaymentLabel(mine: MyTournament) {
  const { tournament, entry, registration, returned, taken } = mine;
  if (taken) return standingLabels[taken.standing];
  const held = [entry?.status, registration?.status];
  if (returned?.status === 'refunded') return 'Refunded';
  if (returned?.captured_at) return 'Refund pending';
  if (tournament.registration_fee_minor === 0) return 'Free';
  if (held.includes('registered')) return 'Paid';
  if (held.includes('pending_cash_approval')) return 'Cash pending';
  return getEntryStatus(mine) === 'cancelled' ? undefined : entryFee(tournament);
}

/** What is left to do, for whom it is up to: a team is its captain's to complete and to pay for. */
export function getNextStep(mine: MyTournament, now: Date): { label: string; route: Route } | undefined {
  const { tournament, entry, registration, profiles, academyClosure } = mine;
  if (entry && !profiles.some(({ id }) => id === entry.captain_player_id)) return undefined;
  const { id: tournamentId } = tournament;
  const place = entry ?? registration;
  const setup = {
    label: 'CONTINUE SETUP',
    route: { pathname: '/tournament-player', params: { tournamentId } },
  } as const;
  const status = getEntryStatus(mine);
  if (academyClosure && isUnfinished(status)) {
    // There it can be given up.
    const from: Route = { pathname: '/my-tournament', params: { tournamentId } };
    return { label: 'VIEW TOURNAMENT', route: { pathname: '/tournament/[id]', params: { id: tournamentId, from } } };
  }
  switch (status) {
    case 'payment_due': {
      const playerIds = buildRoster(entry, registration, profiles).map(({ player_id }) => player_id);
      const teamName = entry?.team_name || 'Team Entry';
      return {
        label: 'REVIEW ENTRY',
        route: { pathname: '/tournament-review', params: { tournamentId, playerIds, teamName } },
      };
    }
    case 'cash_approval_pending':
      return place ? { label: 'VIEW CASH REQUEST', route: resultRoute({ tournament, place }) } : undefined;
    case 'registered':
      return entry && mayGrow(tournament, entry, now) ? setup : undefined;
    case 'in_progress':
      return setup;
    default:
      return undefined;
  }
}
