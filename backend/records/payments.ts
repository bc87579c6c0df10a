import { type Payout } from '@/core/api/records/finance';
import { type Payment } from '@/core/api/records/payment';
import { type PayoutAccount } from '@/core/api/records/payoutAccount';

/** By what a payment's target calls their ids. */
export type PurchaseKind = 'enrollment_id' | 'tournament_entry_id' | 'tournament_registration_id';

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
  /** The logins that were given its order, and may have paid, or that have asked to pay in cash. */
  payer_ids: string[];
  /** The one of them that has paid, where its phone has said so. */
  payer_id: string | null;
  academy_id: string;
  created_at: string;
  failed_at: string | null;
  /** Who decided at the academy about a request to pay in cash. */
  cash_reviewer: string | null;
  refunds: Refund[];
};

/** Money that goes back to the player. Cash is on its way until the academy has handed it over. */
export type Refund = {
  id: string;
  amount_minor: number;
  reason: string;
  created_at: string;
  processed_at: string | null;
};

/** An academy has one at most. Of the account's number nothing is kept that could be read. */
export type PayoutAccountRecord = PayoutAccount & { academy_id: string };

export type PayoutRecord = Payout & { academy_id: string };
