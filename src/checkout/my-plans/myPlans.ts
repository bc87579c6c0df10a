import { goodsOf, openCashRequestOf, sessionBalanceTone, sportOf } from '@/checkout/shared/playerHistory';
import { type EnrollmentSummary, type PaymentSummary, type PlayerHistory } from '@/core/api/records/playerHistory';
import { sportKey, sports } from '@/core/domain/sports';
import { type Route } from '@/core/navigation/routes';
import { type ShownPayment, unlessRefunded } from '@/payments/takenPayments';
import { type useTakenPayments } from '@/payments/useTakenPayments';

export type PlanFilter = 'active' | 'pending' | 'history';

export const awaitsCash = ({ status }: EnrollmentSummary) => status === 'pending_cash_approval';
export const isPending = (enrollment: EnrollmentSummary) =>
  enrollment.status === 'pending_payment' || awaitsCash(enrollment);

function plansIn({ active_enrollments, past_enrollments }: PlayerHistory, filter: PlanFilter, taken: FindPayment) {
  if (filter === 'active') return active_enrollments;
  const isWaiting = (enrollment: EnrollmentSummary) => isPending(enrollment) || taken(enrollment) !== undefined;
  return past_enrollments.filter((enrollment) => isWaiting(enrollment) === (filter === 'pending'));
}

/** The sport of a plan as its records name it, else the first one that its academy or the plan is called after. */
export function getPlanSportName(enrollment: EnrollmentSummary) {
  const names = namesOf(enrollment);
  return (
    sportOf(enrollment) ??
    sports.find(({ id, name }) => names.includes(name.toLowerCase()) || names.includes(id.replace('-', ' ')))?.name
  );
}

const namesOf = ({ academy_name, plan_name }: EnrollmentSummary) => `${academy_name} ${plan_name}`.toLowerCase();

/** What this phone has paid for a plan, as long as it matters more than what the history says. */
type FindPayment = (enrollment: EnrollmentSummary) => ShownPayment | undefined;

export type Membership = {
  enrollment: EnrollmentSummary;
  taken?: ShownPayment;
  /** What the academy has yet to decide on. */
  cashRequest?: PaymentSummary;
};

type Choice = {
  filter: PlanFilter;
  search: string;
  /** The name of one of the catalogue. */
  sport?: string;
  playerId?: string;
  payments?: Pick<ReturnType<typeof useTakenPayments>, 'of' | 'openFor'>;
};

/** In the order of the history. */
export function findMemberships(
  history: PlayerHistory,
  { filter, search, sport, playerId, payments }: Choice,
): Membership[] {
  const query = search.trim().toLowerCase();
  const takenFor: FindPayment = (enrollment) =>
    payments?.openFor(goodsOf(enrollment, playerId)) ??
    // What the backend has a record of by now may have been loaded before.
    (isPending(enrollment) ? unlessRefunded(payments?.of({ enrollment_id: enrollment.enrollment_id })) : undefined);
  return plansIn(history, filter, takenFor)
    .filter((enrollment) => namesOf(enrollment).includes(query))
    .filter((enrollment) => !sport || sportKey(getPlanSportName(enrollment)) === sportKey(sport))
    .map((enrollment) => ({
      enrollment,
      taken: takenFor(enrollment),
      cashRequest: awaitsCash(enrollment) ? openCashRequestOf(history, enrollment) : undefined,
    }));
}

/** What is left of a plan. Nothing of a purchase has been used. */
export function balanceOf(enrollment: EnrollmentSummary) {
  const { session_count, remaining_sessions } = enrollment;
  const remaining = isPending(enrollment) ? session_count : remaining_sessions;
  const percent = session_count > 0 ? Math.round((remaining / session_count) * 100) : 0;
  return { remaining, percent, tone: sessionBalanceTone(remaining, percent) };
}

/** Where a membership is looked at. Who asked to pay in cash sees how that stands. */
export function membershipRoute({ enrollment, taken, cashRequest }: Membership, playerName?: string): Route {
  const { enrollment_id: enrollmentId, status } = enrollment;
  if (!cashRequest || taken) {
    return { pathname: '/plan-details', params: { enrollmentId, from: '/(player)/my-plan' } };
  }
  return {
    pathname: '/enrollment-success',
    params: {
      academyName: enrollment.academy_name,
      planName: enrollment.plan_name,
      playerName,
      enrollmentId,
      paymentId: cashRequest.payment_transaction_id,
      provider: cashRequest.provider,
      amountMinor: cashRequest.gross_amount_minor,
      currencyCode: cashRequest.currency_code,
      status,
      paymentOutcome: 'cash_pending',
    },
  };
}
