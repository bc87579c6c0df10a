import { type Payment, type PaymentStatus } from '@/core/api/records/payment';
import { type State } from '@backend/state';

import { type PurchaseKind } from './purchases';

/** A payment as it went, online or in cash: of a player, to an academy. */
export type PaymentRecord = Pick<
  Payment,
  'id' | 'provider' | 'gross_amount_minor' | 'provider_payment_ref' | 'captured_at' | 'cash_review_note'
> & {
  /** The gateway's order. Nothing for cash. */
  provider_order_ref: string | null;
  kind: PurchaseKind;
  purchase_id: string;
  player_id: string;
  academy_id: string;
  created_at: string;
  failed_at: string | null;
};

export function statusOf({ provider, captured_at, failed_at }: PaymentRecord): PaymentStatus {
  if (captured_at) return 'captured';
  if (failed_at) return 'failed';
  return provider === 'cash' ? 'pending' : 'initiated';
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
export const paymentsFor = (state: State, purchaseId: string) =>
  state.payments.filter(({ purchase_id }) => purchase_id === purchaseId);

/** How a purchase stands as long as no payment for it has been captured. */
export const unpaidStatus = (payments: PaymentRecord[]) =>
  payments.some((payment) => statusOf(payment) === 'pending') ? 'pending_cash_approval' : 'pending_payment';
