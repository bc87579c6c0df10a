import { type PaymentTarget } from '@/core/api/records/payment';
import { tournamentApi } from '@/core/api/tournamentApi';
import { confirmTakenPayment, readPaymentFor, PaymentTakenError, unlessSettled } from '@/payments/takenPayments';

/** What was given up counts as nothing. */
export const unlessCancelled = <Place extends { status: string }>(place: Place | null) =>
  place && place.status !== 'cancelled' ? place : undefined;

type PlaceTarget = Exclude<PaymentTarget, { enrollment_id: string }>;

/** Lets the backend know what this phone has paid for a place without hearing that it arrived, before the place changes. */
export async function settlePlace(place: PlaceTarget, accessToken: string) {
  const taken = unlessSettled(await readPaymentFor(place));
  // What the backend has refused for good is for the support.
  if (!taken || taken.refusal !== undefined) return;
  await confirmTakenPayment(taken, accessToken).catch((failure: unknown) => {
    if (!(failure instanceof PaymentTakenError) || failure.standing !== 'refused') throw failure;
  });
}

/** Ends a team, or the login's registration. The backend gives back what it knows of. */
export async function giveUpPlace(tournamentId: string, place: PlaceTarget, accessToken: string) {
  await settlePlace(place, accessToken);
  return 'tournament_entry_id' in place
    ? tournamentApi.cancelEntry(tournamentId, place.tournament_entry_id, accessToken)
    : tournamentApi.cancelMyRegistration(tournamentId, accessToken);
}
