import {
  type CashRequest,
  type CashRequestReport,
  type CashRequestSortOrder,
  type CashRequestStatusFilter,
} from '@/core/api/records/finance';
import { type PaymentTarget } from '@/core/api/records/payment';
import { formatPrice } from '@/core/format';
import { type PageAsked } from '@backend/page';
import { type Login } from '@backend/records/logins';
import { type PaymentRecord } from '@backend/records/payments';
import { Refusal } from '@backend/refusal';
import { recordOf, type State } from '@backend/state';

import { tellPlayer, tellStaff } from './notifications';
import { statusOf } from './payments';
import { capturePayment, purchaseOf, refuseCash, startPayment } from './purchases';

/** A player asks to pay at the academy, which hears of it. */
export function requestCash(state: State, target: PaymentTarget, login?: Login) {
  const payment = startPayment(state, target, 'cash');
  if (login) payment.payer_ids.push(login.id);
  const { full_name } = recordOf(state.players, payment.player_id);
  const price = formatPrice(payment.gross_amount_minor, 'INR', 'needed');
  tellStaff(state, payment.academy_id, ['view_revenue_payments'], {
    notification_type: 'cash_payment_requested',
    title: `${full_name} wants to pay ${price} in cash`,
    body: `For ${purchaseOf(state, payment).label}. Confirm it once you have the money.`,
    action_url: '/partner-cash-requests',
  });
  return payment;
}

export function approveCash(state: State, payment: PaymentRecord, reviewer: string | null = null) {
  if (statusOf(payment) !== 'pending') throw new Refusal(409, 'This request has been decided already.');
  capturePayment(state, payment);
  payment.cash_reviewer = reviewer;
}

export function rejectCash(state: State, payment: PaymentRecord, reason: string, reviewer: string | null = null) {
  const { label, action_url = null } = purchaseOf(state, payment);
  refuseCash(state, payment, reason);
  payment.cash_reviewer = reviewer;
  tellPlayer(state, payment.player_id, {
    notification_type: 'payment_failed',
    title: `Your cash payment for ${label} was not confirmed`,
    body: reason,
    action_url,
    academy_id: payment.academy_id,
    enrollment_id: payment.kind === 'enrollment_id' ? payment.purchase_id : null,
  });
}

/** The academy has handed the money back. */
export function completeCashRefund(state: State, refundId: string) {
  const refund = refundsOf(state).find(({ id }) => id === refundId);
  if (!refund) throw new Refusal(404, 'This refund is not available.');
  if (refund.processed_at) throw new Refusal(409, 'This refund has been completed already.');
  refund.processed_at = state.clock.instant();
}

/** Of all academies. */
const refundsOf = (state: State) => state.payments.flatMap(({ refunds }) => refunds);

type Search = PageAsked & { sort_order: CashRequestSortOrder; status_filter: CashRequestStatusFilter };

const isAwaiting = ({ status, pending_cash_refund_id }: CashRequest) =>
  status === 'pending' || pending_cash_refund_id !== null;

/** Which filter finds a request. Its note alone tells who ended it. */
function groupOf(request: CashRequest): CashRequestStatusFilter {
  if (isAwaiting(request)) return 'pending';
  if (request.status === 'captured') return 'received';
  if (request.status !== 'failed') return 'refunded';
  return request.cash_review_note?.toLowerCase().includes('cancel') ? 'cancelled' : 'rejected';
}

export function cashRequestsAt(state: State, academyId: string, search: Search): CashRequestReport {
  const { sort_order, status_filter, page, page_size } = search;
  const all = state.payments
    .filter(({ academy_id, provider }) => academy_id === academyId && provider === 'cash')
    .map((payment) => cashRequestOf(state, payment));
  const wanted = all.filter((request) => status_filter === 'all' || groupOf(request) === status_filter);
  const ordered = sort_order === 'newest' ? wanted.toReversed() : wanted;
  return {
    transactions: ordered.slice((page - 1) * page_size, page * page_size),
    total: all.length,
    pending_action_count: all.filter(isAwaiting).length,
    filtered_total: wanted.length,
    has_more: wanted.length > page * page_size,
    page,
  };
}

function cashRequestOf(state: State, payment: PaymentRecord): CashRequest {
  const { label, sport_type } = purchaseOf(state, payment);
  const pending = payment.refunds.find(({ processed_at }) => !processed_at);
  const refund = pending ?? payment.refunds.at(-1);
  return {
    id: payment.id,
    status: statusOf(payment),
    player_name: recordOf(state.players, payment.player_id).full_name,
    source_label: label,
    sport_type,
    gross_amount_minor: payment.gross_amount_minor,
    currency_code: 'INR',
    created_at: payment.created_at,
    captured_at: payment.captured_at,
    cash_review_note: payment.cash_review_note,
    cash_reviewed_at: payment.captured_at ?? payment.failed_at,
    cash_reviewed_by_name: payment.cash_reviewer,
    pending_cash_refund_id: pending?.id ?? null,
    cash_refund_status: refund ? (refund.processed_at ? 'processed' : 'pending') : null,
    cash_refund_reason: refund?.reason ?? null,
    cash_refund_amount_minor: refund?.amount_minor ?? null,
    cash_refund_created_at: refund?.created_at ?? null,
    cash_refund_processed_at: refund?.processed_at ?? null,
  };
}
