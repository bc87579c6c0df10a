import { type CashRequest } from '@/core/api/records/finance';
import { formatDate } from '@/core/calendar';
import { sportKey, sports } from '@/core/domain/sports';
import { type TagTone } from '@/ui/card/Tag';
import { type IconName } from '@/ui/text/Icon';

/** Whether the academy has something to do: to confirm the cash, or to hand it back. */
export const isAwaitingAction = ({ status, pending_cash_refund_id }: CashRequest) =>
  status === 'pending' || Boolean(pending_cash_refund_id);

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

/** What was refunded or is to be, else what was asked for. */
export const amountOf = ({ gross_amount_minor, ...refund }: CashRequest) =>
  (refund.pending_cash_refund_id || refund.cash_refund_status ? refund.cash_refund_amount_minor : undefined) ??
  gross_amount_minor;

/** "05 Mar · 09:05 am", and the year where it is another one. */
export const formatDateTime = (instant: string, now: Date) =>
  formatDate(instant, `DD MMM${formatDate(instant, 'YYYY') === formatDate(now, 'YYYY') ? '' : ' YYYY'} · hh:mm a`);

export const sportIcon = (sport: string | null): IconName =>
  sports.find(({ id }) => sportKey(id) === sportKey(sport))?.icon ?? 'whistle-outline';
