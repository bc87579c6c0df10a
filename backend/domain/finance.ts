/*
 * Works out what an academy has earned, what it can be paid out and which transactions its report
 * lists. Nothing is stored: each call splits the payments anew into commission, fee and net
 * through sharesOf, which feeds both the totals and the single transactions. Payouts are then
 * taken off the net of online payments. All amounts are whole minor units.
 */
import {
  type AcademyFinanceReport,
  type CommissionRule,
  type FinanceSourceType,
  type FinanceTotals,
  type FinanceTransaction,
} from '@/core/api/records/finance';
import { type PaymentStatus } from '@/core/api/records/payment';
import { type PaymentRecord, type PayoutRecord } from '@backend/records/payments';
import { recordOf, type State } from '@backend/state';

import { heldAmount, statusOf } from './payments';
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
/**
 * In hundredths of a percent: 200 is 2%.
 */
const GATEWAY_FEE_BPS = 200;
export const LEAST_PAYOUT_MINOR = 50_000;

type Search = {
  status?: PaymentStatus;
  source_type?: FinanceSourceType;
  date_from?: string;
  date_to?: string;
  page_size: number;
};

/** Whether a payout has yet to arrive or to fail. Until then it holds the academy's balance. */
export const isReserved = ({ status }: PayoutRecord) => ['pending', 'queued', 'processing'].includes(status);

/** Of all payments and payouts. */
export function totalsOf(state: State, academyId: string): FinanceTotals {
  // Split once per payment; each total below then adds up one of the shares.
  const shares = state.payments.filter(({ academy_id }) => academy_id === academyId).map(sharesOf);
  const sum = (share: keyof ReturnType<typeof sharesOf>) => shares.reduce((total, one) => total + one[share], 0);
  const payouts = state.payouts.filter(({ academy_id }) => academy_id === academyId);
  const sumOf = (some: PayoutRecord[]) => some.reduce((total, { amount_minor }) => total + amount_minor, 0);
  const reserved = sumOf(payouts.filter(isReserved));
  const paid = sumOf(payouts.filter(({ status }) => status === 'paid'));
  // An online payment of 100,000 leaves 90,500 after 7,500 commission and 2,000 fee. With a payout
  // of 50,000 under way, 40,500 is available. A payout that is neither reserved nor paid takes
  // nothing off.
  return {
    available_for_payout_minor: sum('forPayout') - reserved - paid,
    owner_min_request_minor: LEAST_PAYOUT_MINOR,
    reserved_payouts_minor: reserved,
    paid_payouts_minor: paid,
    academy_net_revenue_minor: sum('net'),
    gross_revenue_minor: sum('gross'),
    kevrando_commission_minor: sum('commission'),
    gateway_fees_minor: sum('fee'),
  };
}

/** When the money came, or else was promised: cash often comes days later. */
const momentOf = ({ captured_at, created_at }: Pick<FinanceTransaction, 'captured_at' | 'created_at'>) =>
  captured_at ?? created_at;

/** The search is for payments: totals and payouts are always of all. */
export function financeReport(state: State, academyId: string, search: Search): AcademyFinanceReport {
  // Reversing before the stable sort puts the later record first where two moments are equal. The
  // page is cut last, so that it fills up with matches. A missing status or source type is
  // compared with the transaction's own, and so lets everything through.
  return {
    totals: totalsOf(state, academyId),
    current_commission_rule: commissionRule,
    transactions: state.payments
      .filter(({ academy_id }) => academy_id === academyId)
      .toReversed()
      .toSorted((a, b) => momentOf(b).localeCompare(momentOf(a)))
      .map((payment) => transactionOf(state, payment))
      .filter(
        (transaction) =>
          transaction.status === (search.status ?? transaction.status) &&
          transaction.source_type === (search.source_type ?? transaction.source_type) &&
          within(state.clock.dayOf(momentOf(transaction)), search),
      )
      .slice(0, search.page_size),
    payouts: state.payouts
      .filter(({ academy_id }) => academy_id === academyId)
      .toReversed()
      .map(({ academy_id: _academy, ...payout }) => payout),
  };
}

/**
 * Both ends count. Days are compared as text: an empty start sorts before every day, and "9999"
 * after those of the years before it.
 */
const within = (day: string, { date_from = '', date_to = '9999' }: Search) => day >= date_from && day <= date_to;

/** Cash is in the academy's hands already: no commission, no fee, no payout. */
function sharesOf(payment: PaymentRecord) {
  const gross = heldAmount(payment);
  const isOnline = payment.provider !== 'cash';
  // Each share is rounded by itself and net takes the rest, so the parts add up to gross exactly.
  // Of 333, the commission is 25 (24.975), the fee 7 (6.66) and net 301.
  const share = (bps: number) => (isOnline ? Math.round((gross * bps) / 10_000) : 0);
  const [commission, fee] = [share(commissionRule.rate_value_bps), share(GATEWAY_FEE_BPS)];
  const net = gross - commission - fee;
  return { gross, commission, fee, net, forPayout: isOnline ? net : 0 };
}

/**
 * Gross is the amount on the payment itself, while net starts from heldAmount, so the two can
 * differ by more than commission and fee.
 */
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
