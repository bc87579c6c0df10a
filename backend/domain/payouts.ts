import { type PayoutInitiationSource, type PayoutRequest } from '@/core/api/records/finance';
import { formatDate } from '@/core/calendar';
import { formatPrice } from '@/core/format';
import { type AcademyRecord } from '@backend/records/academies';
import { type PayoutRecord } from '@backend/records/payments';
import { Refusal } from '@backend/refusal';
import { recordOf, type State } from '@backend/state';

import { reopenClosure } from './academyClosures';
import { isReserved, LEAST_PAYOUT_MINOR, totalsOf } from './finance';
import { tellStaff } from './notifications';
import { accountOf } from './payoutAccounts';

/** Sends an academy's whole balance to its bank. */
export function startPayout(state: State, academyId: string, initiation_source: PayoutInitiationSource) {
  const { available_for_payout_minor: amount_minor, reserved_payouts_minor } = totalsOf(state, academyId);
  if (reserved_payouts_minor > 0) throw new Refusal(409, 'A payout is under way already.');
  if (accountOf(state, academyId)?.status !== 'verified') throw new Refusal(409, 'The payout account is not verified.');
  // An academy that closes has to come to nothing.
  const isLast = recordOf(state.academies, academyId).operational_status === 'closing';
  if (amount_minor < (isLast ? 1 : LEAST_PAYOUT_MINOR)) throw new Refusal(409, 'The balance is too low for a payout.');
  const since = state.payouts.findLast(({ academy_id, status }) => academy_id === academyId && status === 'paid');
  const first = state.payments.find(({ academy_id, captured_at }) => academy_id === academyId && captured_at);
  const payout: PayoutRecord = {
    id: state.newId(),
    academy_id: academyId,
    status: 'pending',
    initiation_source,
    period_start: since?.period_end ?? state.clock.dayOf(first!.captured_at!),
    period_end: state.clock.date(),
    created_at: state.clock.instant(),
    submitted_at: null,
    processed_at: null,
    reversed_at: null,
    utr: null,
    failure_reason: null,
    amount_minor,
    currency_code: 'INR',
  };
  state.payouts.push(payout);
  return payout;
}

/** The owner asks for all that is there. It must be what the owner has seen, and go where the owner believes. */
export function requestPayout(state: State, academy: AcademyRecord, asked: Omit<PayoutRequest, 'current_password'>) {
  const account = accountOf(state, academy.id);
  if (academy.operational_status !== 'active') throw new Refusal(409, 'This academy takes no payouts at the moment.');
  if (account?.id !== asked.payout_account_id || account.verified_at !== asked.payout_account_verified_at) {
    throw new Refusal(409, 'The payout account has changed.');
  }
  const { available_for_payout_minor, reserved_payouts_minor } = totalsOf(state, academy.id);
  if (reserved_payouts_minor === 0 && available_for_payout_minor !== asked.expected_amount_minor) {
    throw new Refusal(409, 'The available balance has changed.');
  }
  startPayout(state, academy.id, 'academy_owner');
}

type Step = 'processing' | 'paid' | 'failed' | 'reversed';

const news: Partial<Record<Step, string>> = {
  paid: 'is on your bank account',
  failed: 'did not reach your bank',
  reversed: 'came back from your bank',
};

/** What the bank says about an academy's newest payout. */
export function movePayout(state: State, academyId: string, status: Step, failure_reason: string | null = null) {
  const payout = state.payouts.findLast(({ academy_id }) => academy_id === academyId);
  const isOpen = payout && isReserved(payout);
  if (!payout || (status === 'reversed' ? payout.status !== 'paid' : !isOpen)) {
    throw new Error('This academy has no such payout.');
  }
  const now = state.clock.instant();
  Object.assign(payout, { status, failure_reason });
  payout.submitted_at ??= now;
  if (status === 'reversed') {
    payout.reversed_at = now;
    reopenClosure(state, academyId);
  }
  if (status === 'paid') Object.assign(payout, { processed_at: now, utr: `UTR${payout.id.slice(0, 8).toUpperCase()}` });
  if (!news[status]) return;
  tellStaff(state, academyId, ['academy_owner'], {
    notification_type: 'payout_update',
    title: `Your payout of ${formatPrice(payout.amount_minor, 'INR', 'always')} ${news[status]}`,
    body: failure_reason ?? `For payments until ${formatDate(payout.period_end ?? now, 'D MMM YYYY')}.`,
    action_url: '/partner-payments',
  });
}
