import { type PaymentProvider, type PaymentStatus } from './payment';

export type CashRefundStatus = 'pending' | 'processed';

/** A cash payment as the academy sees it, with the latest refund of it. */
export type CashRequest = {
  /** Of the payment transaction. */
  id: string;
  status: PaymentStatus;
  player_name: string | null;
  /** What is paid for. */
  source_label: string;
  sport_type: string | null;
  gross_amount_minor: number;
  currency_code?: string | null;
  created_at: string;
  captured_at: string | null;
  cash_review_note: string | null;
  cash_reviewed_at: string | null;
  cash_reviewed_by_name: string | null;
  /** A refund that the academy has yet to hand over. */
  pending_cash_refund_id: string | null;
  cash_refund_status: CashRefundStatus | null;
  cash_refund_reason: string | null;
  cash_refund_amount_minor: number | null;
  cash_refund_created_at: string | null;
  cash_refund_processed_at: string | null;
};

export type CashRequestStatusFilter = 'all' | 'pending' | 'received' | 'cancelled' | 'rejected' | 'refunded';

export type CashRequestSortOrder = 'newest' | 'oldest';

/** One page of an academy's cash requests. */
export type CashRequestReport = {
  transactions: CashRequest[];
  /** Of all requests, whatever the filter. */
  total: number;
  /** Requests and refunds that await the academy. */
  pending_action_count?: number;
  filtered_total: number;
  has_more: boolean;
  page: number;
};

export type AcademyFinanceReport = {
  totals: FinanceTotals;
  current_commission_rule: CommissionRule | null;
  transactions: FinanceTransaction[];
  payouts: Payout[];
};

export type FinanceTotals = {
  available_for_payout_minor: number;
  /** The least that the owner may request. */
  owner_min_request_minor: number;
  reserved_payouts_minor: number;
  paid_payouts_minor: number;
  academy_net_revenue_minor: number;
  gross_revenue_minor: number;
  kevrando_commission_minor: number;
  gateway_fees_minor: number;
};

export type FinanceSourceType = 'enrollment' | 'tournament';

export type FinanceTransaction = {
  id: string;
  status: PaymentStatus;
  provider: PaymentProvider;
  source_type: FinanceSourceType;
  /** What is paid for. */
  source_label: string;
  player_name: string | null;
  captured_at: string | null;
  created_at: string;
  currency_code?: string | null;
  gross_amount_minor: number;
  academy_net_amount_minor: number;
};

export type CommissionRateType = 'percentage' | 'flat';

/** Made for this academy, or for all. */
export type CommissionScope = 'academy' | 'global';

export type CommissionRule = {
  rate_type: CommissionRateType;
  /** Hundredths of one per cent. */
  rate_value_bps: number;
  flat_amount_minor: number;
  scope: CommissionScope;
  effective_from: string;
  effective_to: string | null;
};

export type PayoutStatus =
  | 'pending'
  | 'queued'
  | 'processing'
  | 'paid'
  | 'failed'
  | 'rejected'
  | 'cancelled'
  | 'reversed';

/** The owner requested the payout, or Kevrando scheduled it. */
export type PayoutInitiationSource = 'academy_owner' | 'platform';

export type Payout = {
  id: string;
  status: PayoutStatus;
  initiation_source: PayoutInitiationSource;
  /** "YYYY-MM-DD" */
  period_start: string | null;
  /** "YYYY-MM-DD" */
  period_end: string | null;
  created_at: string;
  submitted_at: string | null;
  processed_at: string | null;
  reversed_at: string | null;
  /** The bank's reference of the transfer. */
  utr: string | null;
  failure_reason: string | null;
  amount_minor: number;
  currency_code?: string | null;
};

export type PayoutRequest = {
  current_password: string;
  /** All that is available, and the verified account: as the owner saw them. */
  expected_amount_minor: number;
  payout_account_id: string;
  payout_account_verified_at: string;
};
