import { type PaymentTarget } from '@/core/api/records/payment';
import { tournamentApi } from '@/core/api/tournamentApi';
import { confirmEarlierPayment } from '@/payments/payments';
import { PaymentTakenError } from '@/payments/takenPayments';

/** What was given up counts as nothing. */
export const unlessCancelled = <Place extends { status: string }>(place: Place | null) =>
  place && place.status !== 'cancelled' ? place : undefined;

type PlaceTarget = Exclude<PaymentTarget, { enrollment_id: string }>;

/** Lets the backend know what this phone has paid for a place without hearing that it arrived, before the place changes. */
export async function settlePlace(place: PlaceTarget, accessToken: string) {
  await confirmEarlierPayment(place, { accessToken, isShown: () => false }).catch((failure: unknown) => {
    // What can't be confirmed is for the support, to whom the next press that pays will lead.
    if (!(failure instanceof PaymentTakenError) || failure.reference === undefined) throw failure;
  });
}

/** Ends a team, or the login's registration. The backend gives back what it knows of. */
export async function giveUpPlace(tournamentId: string, place: PlaceTarget, accessToken: string) {
  await settlePlace(place, accessToken);
  return 'tournament_entry_id' in place
    ? tournamentApi.cancelEntry(tournamentId, place.tournament_entry_id, accessToken)
    : tournamentApi.cancelMyRegistration(tournamentId, accessToken);
}
