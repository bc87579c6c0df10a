import { type PaymentConfirmation, type PaymentProvider, type PaymentTarget } from '@/core/api/records/payment';
import { type Login } from '@backend/records/logins';
import { type PaymentRecord, type PurchaseKind } from '@backend/records/payments';
import { Refusal } from '@backend/refusal';
import { itemsWith, recordOf, type State } from '@backend/state';

import { checkTakesNew } from './academyStatus';
import { planPurchase } from './enrollments';
import { paymentsFor, type Purchase, refundPayment, statusOf, voidPayments } from './payments';
import { ownPlayer } from './players';
import { placePurchase } from './tournamentPlaces';

const kinds: Record<PurchaseKind, (state: State, id: string) => Purchase> = {
  enrollment_id: planPurchase,
  tournament_entry_id: placePurchase,
  tournament_registration_id: placePurchase,
};

export const purchaseOf = (state: State, { kind, purchase_id }: Pick<PaymentRecord, 'kind' | 'purchase_id'>) =>
  kinds[kind](state, purchase_id);

/** What a payment's target names, for a login that acts for its player. */
export function ownTarget(state: State, login: Login, target: PaymentTarget) {
  const { player_id } = purchaseOf(state, named(target));
  ownPlayer(state, login, player_id);
  return target;
}

/** A payment of a player for whom the login acts. */
export function ownPayment(state: State, login: Login, paymentId: string) {
  const payment = paymentWith(state, paymentId);
  ownPlayer(state, login, payment.player_id);
  return payment;
}

/** The same, or one that the login may have paid, whoever acts for the player by now. */
export function orderedPayment(state: State, login: Login, paymentId: string) {
  const payment = paymentWith(state, paymentId);
  return payment.payer_ids.includes(login.id) ? payment : ownPayment(state, login, paymentId);
}

function paymentWith(state: State, paymentId: string) {
  const [payment] = itemsWith(state.payments, 'id', paymentId);
  if (!payment) throw new Refusal(404, 'This payment is not available.');
  return payment;
}

const named = (target: PaymentTarget) => {
  const [kind, purchase_id] = Object.entries(target)[0] as [PurchaseKind, string];
  return { kind, purchase_id };
};

/** Gives a login an order for the payment sheet. */
export function orderPayment(state: State, login: Login, target: PaymentTarget) {
  const payment = startPayment(state, ownTarget(state, login, target), 'razorpay');
  if (!payment.payer_ids.includes(login.id)) payment.payer_ids.push(login.id);
  return payment;
}

/**
 * Opens a payment: an order for the payment sheet, or a request to pay in cash. An order that is open already is answered
 * again, whoever asks, unless the price has changed: the gateway takes money only once for it.
 */
export function startPayment(state: State, target: PaymentTarget, provider: PaymentProvider) {
  const { kind, purchase_id } = named(target);
  const purchase = purchaseOf(state, { kind, purchase_id });
  if (purchase.status === 'pending_cash_approval') {
    throw new Refusal(409, `A cash payment request for ${purchase.label} is open already.`);
  }
  if (purchase.status !== 'pending_payment') throw new Refusal(409, `${purchase.label} is not awaiting a payment.`);
  checkTakesNew(recordOf(state.academies, purchase.academy_id));
  if (purchase.obstacle) throw new Refusal(409, purchase.obstacle);
  if (provider === 'cash' && !recordOf(state.academies, purchase.academy_id).cash_payments_enabled) {
    throw new Refusal(409, 'This academy takes no cash.');
  }
  const order = paymentsFor(state, purchase_id).find(
    (payment) => statusOf(payment) === 'initiated' && payment.gross_amount_minor === purchase.amount_minor,
  );
  if (order && provider !== 'cash') return order;
  const id = state.newId();
  const payment: PaymentRecord = {
    id,
    provider_order_ref: provider === 'cash' ? null : `order_${id}`,
    provider_payment_ref: null,
    kind,
    purchase_id,
    player_id: purchase.player_id,
    payer_ids: [],
    payer_id: null,
    academy_id: purchase.academy_id,
    provider,
    gross_amount_minor: purchase.amount_minor,
    created_at: state.clock.instant(),
    captured_at: null,
    failed_at: null,
    cash_review_note: null,
    cash_reviewer: null,
    refunds: [],
  };
  state.payments.push(payment);
  return payment;
}

const decided = 'This payment has been decided already.';

/**
 * The money has arrived, from the payment sheet or in the academy's hands. To hear it twice changes nothing. A team may
 * have invited somebody else since it opened the payment.
 */
export function capturePayment(state: State, payment: PaymentRecord) {
  if (payment.captured_at) return;
  const purchase = purchaseOf(state, payment);
  const isUnpaid = ['pending_payment', 'pending_cash_approval', 'pending_team_confirmation'].includes(purchase.status);
  const isTooLate = payment.failed_at !== null || !isUnpaid;
  if (isTooLate && payment.provider === 'cash') throw new Refusal(409, decided);
  payment.captured_at = state.clock.instant();
  if (isTooLate) {
    // The gateway has taken it all the same, while the sheet was open.
    payment.failed_at ??= payment.captured_at;
    const { label, action_url } = purchase;
    refundPayment(state, payment, { label, action_url, reason: 'Paid too late' });
    return;
  }
  voidPayments(state, payment.purchase_id, 'Cancelled: paid online');
  purchase.whenPaid();
}

/** Takes what the payment sheet answered, which the gateway has signed, from the gateway itself or from who has paid. */
export function confirmPayment(state: State, payment: PaymentRecord, answer: PaymentConfirmation, payer?: Login) {
  const { provider_order_ref: order, provider_payment_ref: reference, provider_signature } = answer;
  if (order !== payment.provider_order_ref || provider_signature !== `signature_of_${order}_${reference}`) {
    throw new Refusal(422, 'This confirmation belongs to another payment.');
  }
  if (payment.provider_payment_ref && payment.provider_payment_ref !== reference) throw new Refusal(409, decided);
  payment.payer_id ??= payer?.id ?? null;
  capturePayment(state, payment);
  payment.provider_payment_ref = reference;
}

/** The academy refuses a request to pay in cash, or the player withdraws it. */
export function refuseCash(state: State, payment: PaymentRecord, note: string) {
  if (statusOf(payment) !== 'pending') throw new Refusal(409, decided);
  payment.cash_review_note = note;
  payment.failed_at = state.clock.instant();
  purchaseOf(state, payment).whenCashRefused();
}
