import { type CashRequest } from '@/core/api/records/finance';
import { formatDate } from '@/core/calendar';
import { sportKey, sports } from '@/core/domain/sports';
import { formatPrice } from '@/core/format';
import { type TagTone } from '@/ui/card/Tag';
import { type IconName } from '@/ui/text/Icon';

/** Whether the academy has something to do: to confirm the cash, or to hand it back. */
export const isAwaitingAction = ({ status, pending_cash_refund_id }: CashRequest) =>
  status === 'pending' || Boolean(pending_cash_refund_id);

/** Whether the academy still has the same thing to do about a request. */
export const isSameWait = (now: CashRequest, before: CashRequest) =>
  now.id === before.id &&
  isAwaitingAction(now) &&
  (now.pending_cash_refund_id || '') === (before.pending_cash_refund_id || '');

/** What the tag of a card says. */
export function statusLabel(request: CashRequest) {
  if (request.pending_cash_refund_id) return 'REFUND PENDING';
  return isAwaitingAction(request) ? 'PENDING' : getHistoryStatus(request).label;
}

type HistoryStatus = {
  label: string;
  tone: TagTone;
  /** What happened on the date. */
  dateLabel: string;
  date: string;
  /** Who decided, where somebody did. */
  reviewer?: string;
};

export function getHistoryStatus(request: CashRequest): HistoryStatus {
  const { status, created_at, captured_at, cash_reviewed_at, cash_reviewed_by_name, cash_review_note } = request;
  const refundedAt = request.cash_refund_processed_at ?? cash_reviewed_at ?? created_at;
  if (status === 'partially_refunded') {
    return { label: 'PARTIALLY REFUNDED', tone: 'due', dateLabel: 'Updated', date: refundedAt };
  }
  if (status === 'refunded' || request.cash_refund_status === 'processed') {
    return { label: 'REFUNDED', tone: 'neutral', dateLabel: 'Completed', date: refundedAt };
  }
  if (status === 'captured') {
    return {
      label: 'CASH RECEIVED',
      tone: 'lime',
      dateLabel: 'Approved',
      date: cash_reviewed_at ?? captured_at ?? created_at,
      reviewer: cash_reviewed_by_name || 'academy staff',
    };
  }
  const isWithdrawn = cash_review_note?.toLowerCase().includes('cancel') ?? false;
  return {
    label: isWithdrawn ? 'CANCELLED' : 'REJECTED',
    tone: 'danger',
    dateLabel: isWithdrawn ? 'Cancelled' : 'Rejected',
    date: cash_reviewed_at ?? created_at,
    reviewer: cash_reviewed_by_name || (isWithdrawn ? 'player' : 'academy staff'),
  };
}

/** What the refund was for, else what the academy said. A player who withdraws says nothing. */
export const historyNote = (request: CashRequest) =>
  request.cash_refund_reason ||
  (getHistoryStatus(request).label === 'CANCELLED' ? undefined : request.cash_review_note) ||
  undefined;

export const ownerOf = ({ player_name }: CashRequest) => player_name || 'Kevrando player';

/** What was refunded or is to be, else what was asked for. */
export function amountText({ gross_amount_minor, currency_code, ...refund }: CashRequest) {
  const isRefund = Boolean(refund.pending_cash_refund_id || refund.cash_refund_status);
  const amount = (isRefund ? refund.cash_refund_amount_minor : undefined) ?? gross_amount_minor;
  return formatPrice(amount, currency_code, 'needed');
}

/** Tells one request from the others in a sentence. */
export const ownerAndAmount = (request: CashRequest) => `${ownerOf(request)}’s ${amountText(request)}`;

/** "05 Mar · 09:05 am", and the year where it is another one. */
export const formatDateTime = (instant: string, now: Date) =>
  formatDate(instant, `DD MMM${formatDate(instant, 'YYYY') === formatDate(now, 'YYYY') ? '' : ' YYYY'} · hh:mm a`);

export const sportIcon = (sport: string | null): IconName =>
  sports.find(({ id }) => sportKey(id) === sportKey(sport))?.icon ?? 'whistle-outline';
