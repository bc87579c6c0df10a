import { type Payment, type PaymentStatus } from '@/core/api/records/payment';
import { formatPrice } from '@/core/format';
import { type PaymentRecord, type Refund } from '@backend/records/payments';
import { Refusal } from '@backend/refusal';
import { itemsWith, recordOf, type State } from '@backend/state';

import { notify, tellPlayer } from './notifications';
import { actsFor } from './players';

/** The one form of all that a player can pay for. Payments, receipts and reports know nothing else of it. */
export type Purchase = {
  player_id: string;
  academy_id: string;
  amount_minor: number;
  /** "Evening 12" */
  label: string;
  sport_type: string;
  /** Where the player reads more of it, if not among the own plans. */
  action_url?: string;
  /** Only what is "pending_payment" takes one. */
  status: string;
  /** Why nobody can begin to pay for it. Whose money is on its way gets it all the same. */
  obstacle?: string;
  /** What follows once it has been paid for. */
  whenPaid: () => void;
  /** What follows when a request to pay for it in cash comes to nothing. */
  whenCashRefused: () => void;
};

const sumOf = (refunds: Refund[]) => refunds.reduce((sum, { amount_minor }) => sum + amount_minor, 0);

/** What of it the academy has. Cash stays in its hands until it has handed a refund over. */
export const heldAmount = ({ captured_at, gross_amount_minor, refunds }: PaymentRecord) =>
  captured_at ? gross_amount_minor - sumOf(refunds.filter(({ processed_at }) => processed_at)) : 0;

/** What the academy has got and may keep. */
export const keptAmount = ({ captured_at, gross_amount_minor, refunds }: PaymentRecord) =>
  captured_at ? gross_amount_minor - sumOf(refunds) : 0;

/** Whether something was bought with it. Money that came for what had ended by then, or was paid for, went back at once. */
export const hasPaid = ({ captured_at, failed_at }: PaymentRecord) => captured_at !== null && failed_at === null;

export function statusOf(payment: PaymentRecord): PaymentStatus {
  if (payment.captured_at) {
    const held = heldAmount(payment);
    if (held === payment.gross_amount_minor) return 'captured';
    return held > 0 ? 'partially_refunded' : 'refunded';
  }
  if (payment.failed_at) return 'failed';
  return payment.provider === 'cash' ? 'pending' : 'initiated';
}

export const publicPayment = (payment: PaymentRecord): Payment => ({
  id: payment.id,
  provider: payment.provider,
  status: statusOf(payment),
  gross_amount_minor: payment.gross_amount_minor,
  currency_code: 'INR',
  provider_payment_ref: payment.provider_payment_ref,
  captured_at: payment.captured_at,
  cash_review_note: payment.cash_review_note,
});

/** The oldest first. */
export const paymentsFor = (state: State, purchaseId: string) => itemsWith(state.payments, 'purchase_id', purchaseId);

/** The payment that has settled a purchase, else one whose money came too late, else the newest. */
export const decisivePayment = (state: State, purchaseId: string) => {
  const payments = paymentsFor(state, purchaseId);
  return payments.find(hasPaid) ?? payments.find(({ captured_at }) => captured_at) ?? payments.at(-1);
};

/** How a purchase stands as long as no payment for it has been captured. */
export const unpaidStatus = (payments: PaymentRecord[]) =>
  payments.some((payment) => statusOf(payment) === 'pending') ? 'pending_cash_approval' : 'pending_payment';

/** Closes what is still open for a purchase: nobody pays twice, nor for what came to nothing. */
export function voidPayments(state: State, purchaseId: string, cashNote: string) {
  for (const payment of paymentsFor(state, purchaseId)) {
    if (payment.captured_at || payment.failed_at) continue;
    payment.failed_at = state.clock.instant();
    if (payment.provider === 'cash') payment.cash_review_note = cashNote;
  }
}

type Return = {
  /** Of what was paid for. */
  label: string;
  reason: string;
  /** All that is left of the payment, unless it says otherwise. */
  amount?: number;
  /** Where the player reads more. */
  action_url?: string | null;
};

/** Gives back what was paid. The gateway returns its money at once, cash is for the academy to hand over. */
export function refundPayment(
  state: State,
  payment: PaymentRecord,
  { label, reason, amount = keptAmount(payment), action_url = null }: Return,
) {
  if (amount <= 0 || amount > keptAmount(payment)) throw new Refusal(409, 'This payment has no such amount to refund.');
  const now = state.clock.instant();
  const isOnline = payment.provider !== 'cash';
  payment.refunds.push({
    id: state.newId(),
    amount_minor: amount,
    reason,
    created_at: now,
    processed_at: isOnline ? now : null,
  });
  const news = {
    notification_type: 'payment_refunded',
    title: `${formatPrice(amount, 'INR', 'needed')} for ${label} ${isOnline ? 'is on its way back' : 'waits for you'}`,
    body: isOnline ? 'Your bank may take a few days.' : 'The academy hands it over in cash.',
  } as const;
  tellPlayer(state, payment.player_id, {
    ...news,
    action_url,
    academy_id: payment.academy_id,
    enrollment_id: payment.kind === 'enrollment_id' ? payment.purchase_id : null,
  });
  // The money returns to who has paid, also where the player is gone by now, or somebody else's.
  const payer = itemsWith(state.logins, 'id', payment.payer_id ?? '')[0];
  if (payer && !actsFor(payer, recordOf(state.players, payment.player_id))) notify(state, payer.id, news);
}
