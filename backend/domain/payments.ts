import { type Payment, type PaymentStatus } from '@/core/api/records/payment';
import { type State } from '@backend/state';

import { type PurchaseKind } from './purchases';

/** A payment as it went, online or in cash: of a player, to an academy. */
export type PaymentRecord = Pick<
  Payment,
  'id' | 'provider' | 'gross_amount_minor' | 'captured_at' | 'cash_review_note'
> & {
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

/** The oldest first. */
export const paymentsFor = (state: State, purchaseId: string) =>
  state.payments.filter(({ purchase_id }) => purchase_id === purchaseId);

/** How a purchase stands as long as no payment for it has been captured. */
export const unpaidStatus = (payments: PaymentRecord[]) =>
  payments.some((payment) => statusOf(payment) === 'pending') ? 'pending_cash_approval' : 'pending_payment';
