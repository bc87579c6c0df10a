/*
 * Builds what the checkout hands on when it ends: the route to the result screen, the result
 * itself, and a line of news for a user who has left. There is one builder for a cash request, one
 * for a settled payment and one for a payment that did not go through, and all three draw on the
 * same small helpers for facts, amounts and texts. A cash request that was open before needs a
 * route alone, which is made from the history's records.
 */
import { goodsText, type PurchaseResult, settledNews } from '@/checkout/result/purchaseResult';
import { type Academy } from '@/core/api/records/academy';
import { type Payment, type PaymentIntent } from '@/core/api/records/payment';
import { type Plan } from '@/core/api/records/plan';
import { type PlayerProfile } from '@/core/api/records/player';
import { type EnrollmentSummary, type PaymentSummary } from '@/core/api/records/playerHistory';
import { formatPrice } from '@/core/format';
import { type Route } from '@/core/navigation/routes';
import { type PaymentEnd } from '@/payments/payments';
import { isPaid } from '@/payments/paymentStatus';

/**
 * useCheckout hands over the result before it replaces the route, or shows just the news if
 * another player has become the active one.
 */
export type Outcome = { route: Route; result: PurchaseResult; news: string };

/**
 * The ends of a purchase that come without a Payment. What is known of the order is in their
 * intent.
 */
type Unpaid = Exclude<PaymentEnd, { payment: Payment }>;

/**
 * Asks for no more than the builders read, so useCheckout can pass a bare id and name where the
 * academy or the plan is not loaded. Of the enrollment only the id is certain; its status may be
 * undefined.
 */
type Bought = {
  academy: Pick<Academy, 'id' | 'name'>;
  plan: Pick<Plan, 'id' | 'name'>;
  player?: Pick<PlayerProfile, 'full_name'>;
  enrollment: Pick<EnrollmentSummary, 'enrollment_id'> & Partial<EnrollmentSummary>;
};

const factsOf = ({ academy, plan, player, enrollment }: Bought) => ({
  academyId: academy.id,
  academyName: academy.name,
  planId: plan.id,
  planName: plan.name,
  playerName: player?.full_name,
  enrollmentId: enrollment.enrollment_id,
});

const textOf = ({ plan, player }: Bought) => goodsText(plan.name, player?.full_name);

const resultOf = ({ academy, plan, enrollment }: Bought, payment: PurchaseResult['payment']): PurchaseResult => ({
  enrollment: { enrollment_id: enrollment.enrollment_id, plan_name: plan.name, academy_name: academy.name },
  payment,
});

/**
 * All three records name these two fields alike, so one helper serves them. The amount stays in
 * minor units.
 */
const amountOf = ({ gross_amount_minor, currency_code }: Payment | PaymentIntent | PaymentSummary) => ({
  amountMinor: gross_amount_minor,
  currencyCode: currency_code,
});

/**
 * The intent calls its id payment_transaction_id, while a Payment has a plain id; both end up as
 * paymentId in the params.
 */
const orderOf = (intent: PaymentIntent) => ({
  ...amountOf(intent),
  paymentId: intent.payment_transaction_id,
  paymentRef: intent.provider_order_ref,
  provider: intent.provider,
  providerPublicKey: intent.provider_public_key ?? '',
});

/**
 * Shared by the new request and the one that was open already, so that both arrive with the same
 * status and outcome.
 */
const cashPending = { status: 'pending_cash_approval', paymentOutcome: 'cash_pending' } as const;

/** The academy has yet to say whether it got the cash. */
export function cashRequestOutcome(bought: Bought, payment: Payment): Outcome {
  // Text for the news only; the params carry the raw amount and its currency.
  const amount = formatPrice(payment.gross_amount_minor, payment.currency_code, 'needed');
  return {
    route: {
      pathname: '/enrollment-success',
      params: { ...factsOf(bought), ...amountOf(payment), paymentId: payment.id, ...cashPending },
    },
    result: resultOf(bought, payment),
    news: `${bought.academy.name} has your request to pay ${amount} in cash: ${textOf(bought)}.`,
  };
}

/** The academy has the money, or it is on its way back. A payment that was taken earlier comes without its order. */
export const settledOutcome = (bought: Bought, payment: Payment, intent?: PaymentIntent): Outcome => ({
  route: {
    pathname: '/enrollment-success',
    params: {
      ...factsOf(bought),
      ...(intent ? orderOf(intent) : { ...amountOf(payment), paymentId: payment.id, provider: payment.provider }),
      ...(isPaid(payment) && ({ status: 'active', paymentOutcome: 'captured' } as const)),
    },
  },
  result: resultOf(bought, payment),
  news: settledNews(payment, textOf(bought)),
});

/**
 * The purchase stays open, so the route keeps the enrollment's own status and adds why the payment
 * failed. In the result, id and status come after the spread intent and thereby win over fields of
 * the same name.
 */
export const unpaidOutcome = (bought: Bought, { status, message, intent }: Unpaid): Outcome => ({
  route: {
    pathname: '/enrollment-success',
    params: {
      ...factsOf(bought),
      ...orderOf(intent),
      status: bought.enrollment.status,
      paymentOutcome: status,
      failureReason: message,
    },
  },
  result: resultOf(bought, { ...intent, id: intent.payment_transaction_id, status: 'initiated' }),
  news: `${message} ${textOf(bought)} waits for its payment in My Plans.`,
});

/** For a request that was open already. */
export const cashRequestRoute = (enrollment: EnrollmentSummary, payment: PaymentSummary, playerName = ''): Route => ({
  pathname: '/enrollment-success',
  params: {
    ...amountOf(payment),
    paymentId: payment.payment_transaction_id,
    academyId: enrollment.academy_id,
    academyName: enrollment.academy_name,
    planId: enrollment.plan_template_id,
    planName: enrollment.plan_name,
    playerName,
    enrollmentId: enrollment.enrollment_id,
    ...cashPending,
  },
});
