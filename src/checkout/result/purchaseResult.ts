import { enrollmentWith, openCashRequestOf, paymentsOf } from '@/checkout/shared/playerHistory';
import { PaymentTakenError } from '@/checkout/shared/takenPayments';
import { ApiError } from '@/core/api/client';
import { commerceApi } from '@/core/api/commerceApi';
import { playerApi } from '@/core/api/playerApi';
import { type Payment } from '@/core/api/records/payment';
import { type EnrollmentSummary } from '@/core/api/records/playerHistory';
import { watchLoginEnd } from '@/core/device/traces';
import { within } from '@/core/within';

/** What was bought, and how its payment stands: always as the backend has answered it, for a link may claim anything. */
export type PurchaseResult = {
  enrollment: Pick<EnrollmentSummary, 'enrollment_id' | 'plan_name' | 'academy_name'>;
  /** An order that nobody has paid for yet says no more than what it costs. */
  payment: Pick<Payment, 'id' | 'provider' | 'status' | 'gross_amount_minor' | 'currency_code'> & Partial<Payment>;
};

export type PaymentOutcome = 'paid' | 'cash_pending' | 'failed';

export function outcomeOf({ payment: { provider, status } }: PurchaseResult): PaymentOutcome {
  if (status === 'captured') return 'paid';
  return provider === 'cash' && status === 'pending' ? 'cash_pending' : 'failed';
}

/** Another payment than this one may have settled the purchase meanwhile: then that one is answered. */
export async function loadPurchaseResult(
  paymentId: string,
  playerId: string,
  accessToken: string,
): Promise<PurchaseResult> {
  const history = await playerApi.getHistory(playerId, accessToken);
  const asked = history.payments.find(({ payment_transaction_id }) => payment_transaction_id === paymentId);
  const enrollment = enrollmentWith(history, asked?.enrollment_id ?? undefined);
  if (!enrollment) throw new ApiError('This payment is for none of the plans of this player.', 404);
  const settling =
    paymentsOf(history, enrollment).find(({ status }) => status === 'captured') ??
    openCashRequestOf(history, enrollment);
  const id = settling?.payment_transaction_id ?? paymentId;
  return { enrollment, payment: await commerceApi.getPayment(id, accessToken) };
}

/**
 * Does something about an open payment, and fails only as long as it stays open. Otherwise somebody else was faster, or an
 * earlier press whose answer got lost: then it answers how the purchase stands now.
 */
export async function orSettled<Answer>(
  act: () => Promise<Answer>,
  open: PaymentOutcome,
  ...payment: Parameters<typeof loadPurchaseResult>
) {
  try {
    return await act();
  } catch (refusal) {
    // Whatever has settled it, this money went another way.
    if (refusal instanceof PaymentTakenError) throw refusal;
    const now = await within(5000, loadPurchaseResult(...payment)).catch(() => undefined);
    if (!now || outcomeOf(now) === open) throw refusal;
    return now;
  }
}

let latest: { result: PurchaseResult; isOver: () => boolean } | undefined;

/** Lets the result screen, which opens next, show at once what the backend has just answered. */
export function handOverResult(result: PurchaseResult) {
  latest = { result, isOver: watchLoginEnd() };
}

export const handedOverResult = (paymentId: string | undefined) =>
  latest?.result.payment.id === paymentId && !latest?.isOver() ? latest?.result : undefined;
