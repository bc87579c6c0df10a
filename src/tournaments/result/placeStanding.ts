import { commerceApi } from '@/core/api/commerceApi';
import { type Payment } from '@/core/api/records/payment';
import { type Tournament, type TournamentEntry, type TournamentRegistration } from '@/core/api/records/tournament';
import { tournamentApi } from '@/core/api/tournamentApi';
import { type Route } from '@/core/navigation/routes';
import { createHandover } from '@/payments/createHandover';

/** How a place in a tournament stands: always as the backend has answered it, for a link may claim anything. */
export type PlaceStanding = {
  tournament: Tournament;
  /** Nothing when the login has none there. */
  place?: Pick<TournamentEntry | TournamentRegistration, 'id' | 'status' | 'payment_transaction_id'>;
  /** The request to pay in cash, or the payment that came too late, for which the screen was opened. */
  payment?: Payment;
};

/** Of a login that has a place. */
export type HeldStanding = PlaceStanding & Required<Pick<PlaceStanding, 'place'>>;

/**
 * The place with this id, or whichever the login has. One that was just paid for counts also when the player has been
 * deleted since, or has taken the profile over.
 */
export async function loadPlaceStanding(
  tournamentId: string,
  placeId: string | undefined,
  paymentId: string | undefined,
  accessToken: string,
): Promise<PlaceStanding> {
  const [tournament, entry, registration, payment] = await Promise.all([
    tournamentApi.get(tournamentId),
    tournamentApi.getMyEntry(tournamentId, accessToken),
    tournamentApi.getMyRegistration(tournamentId, accessToken),
    paymentId ? commerceApi.getPayment(paymentId, accessToken) : undefined,
  ]);
  const places = [entry, registration].filter((place) => place != null);
  const place = places.find(({ id }) => !placeId || id === placeId) ?? handedOverStanding(placeId)?.place;
  return { tournament, place, payment };
}

export type PlaceOutcome =
  | 'cancelled'
  | 'refunded'
  | 'registered'
  | 'awaiting_cash'
  | 'cash_closed'
  | 'unpaid'
  | 'none';

export function outcomeOf({ tournament, place, payment }: PlaceStanding): PlaceOutcome {
  if (tournament.status === 'cancelled') return 'cancelled';
  if (payment?.status === 'refunded') return 'refunded';
  if (place?.status === 'registered') return 'registered';
  if (payment?.provider === 'cash') {
    if (payment.status === 'pending') return 'awaiting_cash';
    if (payment.status === 'failed') return 'cash_closed';
  }
  if (place?.status === 'pending_cash_approval') return 'awaiting_cash';
  return !place || place.status === 'cancelled' ? 'none' : 'unpaid';
}

export function getResultText(standing: PlaceStanding) {
  const { tournament, place, payment } = standing;
  const { name } = tournament;
  switch (outcomeOf(standing)) {
    case 'cancelled':
      return payment?.status === 'refunded'
        ? `${name} was cancelled by the organizer. Your money is on its way back.`
        : `${name} was cancelled by the organizer. Open My Event for the latest payment or refund details.`;
    case 'refunded':
      return `Your payment for ${name} is on its way back. Your bank may take a few days. ${refundReasonOf(place)}`;
    case 'registered':
      return `Your ${name} slot is confirmed.`;
    case 'none':
      return `You have no entry in ${name}.`;
    default:
      return standing.payment?.cash_review_note || `Review your ${name} entry and choose a payment method.`;
  }
}

/** A place that still awaits its payment was loaded before it arrived: nobody knows yet what has come in between. */
function refundReasonOf(place: PlaceStanding['place']) {
  if (!place || place.status === 'cancelled') return 'Your entry had ended when it arrived.';
  if (place.status === 'pending_team_confirmation') return 'Your team had changed before it arrived.';
  return place.status === 'registered'
    ? 'You are registered all the same: your place was paid for another way.'
    : 'There was nothing left to pay for when it arrived.';
}

/** "KVR-3F2A9C1E" */
export const shortCode = (registrationId?: string) =>
  registrationId ? `KVR-${registrationId.slice(0, 8).toUpperCase()}` : 'KEVRANDO-EVENT';

const { handOver, handedOver } = createHandover<PlaceStanding>();

export const handOverStanding = (standing: HeldStanding) => handOver(standing.place.id, standing);

export const handedOverStanding = handedOver;

/** Where the player reads it, and follows what comes of a request to pay in cash. */
export const resultRoute = ({ tournament, place, payment }: HeldStanding): Route => ({
  pathname: '/tournament-success',
  params: {
    tournamentId: tournament.id,
    tournamentName: tournament.name,
    registrationId: place.id,
    ...(place.status === 'pending_cash_approval'
      ? { paymentId: place.payment_transaction_id, status: place.status }
      : { paymentId: payment?.id, status: 'registered' }),
  },
});
