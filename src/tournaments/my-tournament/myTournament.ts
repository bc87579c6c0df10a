import { ApiError } from '@/core/api/client';
import { commerceApi } from '@/core/api/commerceApi';
import { playerApi } from '@/core/api/playerApi';
import { type Payment } from '@/core/api/records/payment';
import { type PlayerProfile } from '@/core/api/records/player';
import {
  type ParticipationState,
  type Tournament,
  type TournamentEntry,
  type TournamentEntryStatus,
  type TournamentRegistration,
} from '@/core/api/records/tournament';
import { tournamentApi } from '@/core/api/tournamentApi';
import { lookUp } from '@/core/lookUp';
import { type Route } from '@/core/navigation/routes';
import { readTakenPayment } from '@/payments/takenPayments';
import { resultRoute } from '@/tournaments/result/placeStanding';
import { buildRoster } from '@/tournaments/shared/roster';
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
  /** The gateway's reference of what this phone has paid without hearing that it arrived. */
  unconfirmed?: string;
};

export async function loadMyTournament(tournamentId: string, accessToken: string): Promise<MyTournament> {
  const [tournament, entry, registration, profiles] = await Promise.all([
    tournamentApi.get(tournamentId),
    tournamentApi.getMyEntry(tournamentId, accessToken),
    tournamentApi.getMyRegistration(tournamentId, accessToken),
    playerApi.listMine(accessToken),
  ]);
  const { id = '', status, payment_transaction_id: paymentId } = entry ?? registration ?? {};
  const returned =
    status === 'cancelled' && paymentId
      ? await commerceApi.getPayment(paymentId, accessToken).catch(unlessPrivate)
      : undefined;
  const taken = await readTakenPayment(entry ? { tournament_entry_id: id } : { tournament_registration_id: id });
  const hasArrived = status === 'registered' || Boolean(returned?.captured_at);
  const unconfirmed = hasArrived ? undefined : taken?.confirmation.provider_payment_ref;
  return { tournament, entry, registration, profiles, returned, unconfirmed };
}

/** The payment of a team is its captain's alone to read. Whatever else fails must not read as money that was kept. */
const unlessPrivate = (failure: unknown) => {
  if (failure instanceof ApiError && failure.status === 403) return undefined;
  throw failure;
};

export type EntryStatus = ParticipationState | 'cancelled';

const statuses: Record<TournamentEntryStatus, EntryStatus> = {
  registered: 'registered',
  pending_payment: 'payment_due',
  pending_cash_approval: 'cash_approval_pending',
  pending_team_confirmation: 'in_progress',
  cancelled: 'cancelled',
};

/** A team goes before a registration. */
export function getEntryStatus({ tournament, entry, registration }: MyTournament): EntryStatus {
  if (tournament.status === 'cancelled') return 'cancelled';
  const place = entry ?? registration;
  return (place && lookUp(statuses, place.status)) ?? 'in_progress';
}

export const statusLabels: Record<EntryStatus, string> = {
  registered: 'REGISTERED',
  payment_due: 'PAYMENT DUE',
  cash_approval_pending: 'CASH APPROVAL',
  in_progress: 'IN PROGRESS',
  cancelled: 'CANCELLED',
};

export function getPaymentLabel({ tournament, entry, registration, returned }: MyTournament) {
  const held = [entry?.status, registration?.status];
  if (returned?.status === 'refunded') return 'Refunded';
  if (returned?.captured_at) return 'Refund pending';
  if (tournament.registration_fee_minor === 0) return 'Free';
  if (held.includes('registered')) return 'Paid';
  return held.includes('pending_cash_approval') ? 'Cash pending' : entryFee(tournament);
}

/** What is left to do, for whom it is up to: a team is its captain's to complete and to pay for. */
export function getNextStep(mine: MyTournament): { label: string; route: Route } | undefined {
  const { tournament, entry, registration, profiles, unconfirmed } = mine;
  if (entry && !profiles.some(({ id }) => id === entry.captain_player_id)) return undefined;
  const { id: tournamentId } = tournament;
  const place = entry ?? registration;
  const status = getEntryStatus(mine);
  // A team that has been paid for needs nothing but its confirmation.
  switch (unconfirmed !== undefined && status === 'in_progress' ? 'payment_due' : status) {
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
    case 'in_progress':
      return { label: 'CONTINUE SETUP', route: { pathname: '/tournament-player', params: { tournamentId } } };
    default:
      return undefined;
  }
}
