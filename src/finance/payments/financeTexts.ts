/*
 * Turns finance records into the words and figures that the payment screens show: amounts, dates,
 * status tags, filter labels and bank lines. The functions are pure lookups and formatting, shared
 * so that the same record reads alike wherever it appears. Status lookups have a fallback, so a
 * value outside the tables still gets a label and a tone.
 */
import {
  type CommissionRule,
  type FinanceSourceType,
  type Payout,
  type PayoutInitiationSource,
} from '@/core/api/records/finance';
import { type PaymentStatus } from '@/core/api/records/payment';
import { type PayoutAccount } from '@/core/api/records/payoutAccount';
import { formatDate, parseIsoDate } from '@/core/calendar';
import { formatPrice, joinTexts } from '@/core/format';
import { lookUp } from '@/core/lookUp';
import { type TagTone } from '@/ui/card/Tag';

/** With its paise, whatever they are: this is money to be checked against a bank statement. */
export const formatAmount = (amountMinor: number, currency?: string | null) =>
  formatPrice(amountMinor, currency, 'always');

/**
 * For whole days, such as the bounds of a settlement period. It includes the year, which
 * formatMoment leaves out in favour of the time.
 */
export const formatDay = (day: string) => formatDate(day, 'DD MMM YYYY');
export const formatMoment = (instant: string) => formatDate(instant, 'DD MMM, hh:mm a');

/**
 * The tone picks the tag's colour scheme, so label and tone are kept together and cannot drift
 * apart between screens.
 */
type StatusPresentation = { label: string; tone: TagTone };

/**
 * Complete over PaymentStatus: a status added to that type has to be given a label here before the
 * code type-checks.
 */
const paymentStatuses: Record<PaymentStatus, StatusPresentation> = {
  captured: { label: 'Captured', tone: 'accent' },
  pending: { label: 'Pending', tone: 'warning' },
  initiated: { label: 'Initiated', tone: 'warning' },
  failed: { label: 'Failed', tone: 'danger' },
  partially_refunded: { label: 'Part refunded', tone: 'info' },
  refunded: { label: 'Refunded', tone: 'info' },
};

/**
 * A status missing from the table at run time is shown as "Refunded", in the neutral info tone.
 */
export const getPaymentStatusPresentation = (status: PaymentStatus) =>
  lookUp(paymentStatuses, status) ?? paymentStatuses.refunded;

/** Whether the academy has got the money, and keeps at least a part of it. */
export const isCredited = (status: PaymentStatus) => ['captured', 'partially_refunded'].includes(status);

/**
 * Partial and keyed by string, because payout statuses arrive as plain strings. Those not listed
 * here are named by getPayoutStatusPresentation from who started the payout.
 */
const payoutStatuses: Partial<Record<string, StatusPresentation>> = {
  paid: { label: 'Paid', tone: 'accent' },
  failed: { label: 'Failed', tone: 'danger' },
  rejected: { label: 'Rejected', tone: 'danger' },
  cancelled: { label: 'Cancelled', tone: 'danger' },
  reversed: { label: 'Reversed', tone: 'danger' },
  processing: { label: 'Processing', tone: 'warning' },
  queued: { label: 'Queued', tone: 'warning' },
};

/**
 * The source matters only for a status outside the table: an owner's payout then reads "Requested"
 * and any other "Scheduled". A listed status such as 'paid' reads the same for both.
 */
export const getPayoutStatusPresentation = (status: string, source: PayoutInitiationSource): StatusPresentation =>
  lookUp(payoutStatuses, status) ?? {
    label: source === 'academy_owner' ? 'Requested' : 'Scheduled',
    tone: 'warning',
  };

/**
 * The checks run from the latest stage back to the first, because earlier times stay set as a
 * payout moves on. One with both submitted_at and processed_at reads "Processed"; if it is later
 * reversed, "Reversed" wins. Putting submitted_at first would hide the later stages.
 */
export function payoutMoment({ reversed_at, processed_at, submitted_at, created_at }: Payout) {
  if (reversed_at) return `Reversed ${formatMoment(reversed_at)}`;
  if (processed_at) return `Processed ${formatMoment(processed_at)}`;
  if (submitted_at) return `Submitted ${formatMoment(submitted_at)}`;
  return `Created ${formatMoment(created_at)}`;
}

/**
 * An undefined value stands for no restriction and matches the optional fields of FinanceQuery.
 */
type FilterOption<Value> = { value: Value | undefined; label: string };

/**
 * A selection of the statuses, not all of them: 'initiated' and 'partially_refunded' have no
 * option of their own.
 */
export const paymentStatusFilterOptions: FilterOption<PaymentStatus>[] = [
  { value: undefined, label: 'All' },
  { value: 'captured', label: 'Captured' },
  { value: 'pending', label: 'Pending' },
  { value: 'failed', label: 'Failed' },
  { value: 'refunded', label: 'Refunded' },
];
export const paymentSourceFilterOptions: FilterOption<FinanceSourceType>[] = [
  { value: undefined, label: 'All' },
  { value: 'enrollment', label: 'Plans' },
  { value: 'tournament', label: 'Tournaments' },
];

/**
 * Undefined finds the first option and gives "All". A value without an option gives "All" too.
 */
export const getFilterLabel = <Value>(options: FilterOption<Value>[], wanted: Value | undefined) =>
  options.find(({ value }) => value === wanted)?.label ?? 'All';

/**
 * Both ends have to parse. A single date, or the empty strings of an unset range, gives "All
 * dates". The year is left out of the label.
 */
export const formatDateRangeLabel = (start: string, end: string) =>
  parseIsoDate(start) && parseIsoDate(end)
    ? `${formatDate(start, 'DD MMM')} - ${formatDate(end, 'DD MMM')}`
    : 'All dates';

/** "7.50%", "5%", or an amount for each payment. */
export const formatCommissionRuleValue = ({ rate_type, rate_value_bps, flat_amount_minor }: CommissionRule) =>
  rate_type === 'percentage'
    ? `${((rate_value_bps || 0) / 100).toFixed(2).replace(/\.00$/, '')}%`
    : formatAmount(flat_amount_minor || 0);

/** Where payouts go, in as much as anyone gets to see. */
export const bankLine = ({ bank_name, masked_account_number }: PayoutAccount) =>
  joinTexts([bank_name || 'Bank account', masked_account_number], ' · ');
