import { enrollmentsOf, enrollmentWith, openCashRequestOf, paymentsOf } from '@/checkout/shared/playerHistory';
import { ApiError } from '@/core/api/client';
import { commerceApi } from '@/core/api/commerceApi';
import { playerApi } from '@/core/api/playerApi';
import { type Payment } from '@/core/api/records/payment';
import { type EnrollmentSummary, type PlayerHistory } from '@/core/api/records/playerHistory';
import { type Route } from '@/core/navigation/routes';
import { createHandover } from '@/payments/createHandover';
import { isPaid } from '@/payments/paymentStatus';
import { changesPlans } from '@/payments/planChanges';
import { standings } from '@/payments/takenPayments';

/** What was bought, and how its payment stands: always as the backend has answered it, for a link may claim anything. */
export type PurchaseResult = {
  enrollment: Pick<EnrollmentSummary, 'enrollment_id' | 'plan_name' | 'academy_name'> & Partial<EnrollmentSummary>;
  /** An order that nobody has paid for yet says no more than what it costs. */
  payment: Pick<Payment, 'id' | 'provider' | 'status' | 'gross_amount_minor' | 'currency_code'> & Partial<Payment>;
};

export type PaymentOutcome = 'paid' | 'refunded' | 'cash_pending' | 'failed';

export function outcomeOf({ payment }: PurchaseResult): PaymentOutcome {
  if (isPaid(payment)) return 'paid';
  if (payment.status === 'refunded') return 'refunded';
  return payment.provider === 'cash' && payment.status === 'pending' ? 'cash_pending' : 'failed';
}

/** Where a plan stands that was paid for. */
export const activePlans: Route = { pathname: '/(player)/my-plan', params: { filter: 'active' } };

/** What was bought, for who has left its screen: they may act for several players, and see another one by now. */
export const goodsText = (planName: string, playerName?: string) =>
  playerName ? `${planName} for ${playerName}` : planName;

export const settledNews = (payment: PurchaseResult['payment'], goods: string) =>
  isPaid(payment) ? `Your payment has arrived: ${goods} is active.` : `${goods}: ${standings.refunded}`;

/**
 * Whoever has paid hears how that stands, also once the player has been deleted, or has taken the profile over. The login
 * may have no other player. What has become of it elsewhere, the list of plans may not know yet.
 */
export const loadPurchaseResult = changesPlans(async (paymentId: string, playerId: string, accessToken: string) => {
  const known = handedOverResult(paymentId);
  try {
    if (playerId || !known) return await findPurchaseResult(paymentId, playerId, accessToken);
  } catch (failure) {
    if (!known || !(failure instanceof ApiError) || failure.status !== 403) throw failure;
  }
  return { ...known, payment: await commerceApi.getPayment(paymentId, accessToken) };
});

/** Another payment than this one may have settled the purchase meanwhile: then that one is answered, unless money went back. */
async function findPurchaseResult(paymentId: string, playerId: string, accessToken: string): Promise<PurchaseResult> {
  const history = await playerApi.getHistory(playerId, accessToken);
  const asked = history.payments.find(({ payment_transaction_id }) => payment_transaction_id === paymentId);
  const enrollment = enrollmentWith(history, asked?.enrollment_id ?? undefined);
  if (!enrollment) throw new ApiError('This payment is for none of the plans of this player.', 404);
  const settling =
    asked?.status === 'refunded'
      ? undefined
      : (paymentsOf(history, enrollment).find(isPaid) ?? openCashRequestOf(history, enrollment));
  const id = settling?.payment_transaction_id ?? paymentId;
  return { enrollment, payment: await commerceApi.getPayment(id, accessToken) };
}

/** A request to pay in cash, as the player's plans tell of it. Whether it has been paid since, the backend alone knows. */
export function cashRequestIn(history: PlayerHistory, paymentId: string): PurchaseResult | undefined {
  for (const enrollment of enrollmentsOf(history)) {
    const request = openCashRequestOf(history, enrollment);
    if (request?.payment_transaction_id === paymentId) return { enrollment, payment: { ...request, id: paymentId } };
  }
  return undefined;
}

const { handOver, handedOver } = createHandover<PurchaseResult>();

export const handOverResult = (result: PurchaseResult) => handOver(result.payment.id, result);

export const handedOverResult = handedOver;
