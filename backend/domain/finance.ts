import {
  type AcademyFinanceReport,
  type CommissionRule,
  type FinanceSourceType,
  type FinanceTransaction,
} from '@/core/api/records/finance';
import { type PaymentStatus } from '@/core/api/records/payment';
import { recordOf, type State } from '@backend/state';

import { keptAmount, type PaymentRecord, statusOf } from './payments';
import { purchaseOf } from './purchases';

/** For all academies. */
const commissionRule: CommissionRule = {
  rate_type: 'percentage',
  rate_value_bps: 750,
  flat_amount_minor: 0,
  scope: 'global',
  effective_from: '2026-01-01',
  effective_to: null,
};
const GATEWAY_FEE_BPS = 200;
const LEAST_PAYOUT_MINOR = 50_000;

type Search = {
  status?: PaymentStatus;
  source_type?: FinanceSourceType;
  date_from?: string;
  date_to?: string;
  page_size: number;
};

/** The totals are of all payments, whatever the search. Nobody has asked for a payout yet. */
export function financeReport(state: State, academyId: string, search: Search): AcademyFinanceReport {
  const payments = state.payments.filter(({ academy_id }) => academy_id === academyId);
  const received = payments.map(sharesOf);
  const sum = (share: keyof ReturnType<typeof sharesOf>) =>
    received.reduce((total, shares) => total + shares[share], 0);
  return {
    totals: {
      available_for_payout_minor: sum('forPayout'),
      owner_min_request_minor: LEAST_PAYOUT_MINOR,
      reserved_payouts_minor: 0,
      paid_payouts_minor: 0,
      academy_net_revenue_minor: sum('net'),
      gross_revenue_minor: sum('gross'),
      kevrando_commission_minor: sum('commission'),
      gateway_fees_minor: sum('fee'),
    },
    current_commission_rule: commissionRule,
    transactions: payments
      .toReversed()
      .map((payment) => transactionOf(state, payment))
      .filter(
        ({ status, source_type, created_at }) =>
          status === (search.status ?? status) &&
          source_type === (search.source_type ?? source_type) &&
          state.clock.dayOf(created_at) >= (search.date_from ?? '') &&
          state.clock.dayOf(created_at) <= (search.date_to ?? '9999'),
      )
      .slice(0, search.page_size),
    payouts: [],
  };
}

/** Cash is in the academy's hands already: no commission, no fee, no payout. */
function sharesOf(payment: PaymentRecord) {
  const gross = keptAmount(payment);
  const isOnline = payment.provider !== 'cash';
  const share = (bps: number) => (isOnline ? Math.round((gross * bps) / 10_000) : 0);
  const [commission, fee] = [share(commissionRule.rate_value_bps), share(GATEWAY_FEE_BPS)];
  const net = gross - commission - fee;
  return { gross, commission, fee, net, forPayout: isOnline ? net : 0 };
}

const transactionOf = (state: State, payment: PaymentRecord): FinanceTransaction => ({
  id: payment.id,
  status: statusOf(payment),
  provider: payment.provider,
  source_type: payment.kind === 'enrollment_id' ? 'enrollment' : 'tournament',
  source_label: purchaseOf(state, payment).label,
  player_name: recordOf(state.players, payment.player_id).full_name,
  captured_at: payment.captured_at,
  created_at: payment.created_at,
  currency_code: 'INR',
  gross_amount_minor: payment.gross_amount_minor,
  academy_net_amount_minor: sharesOf(payment).net,
});
