import { type EnrollmentStatus } from '@/core/api/records/enrollment';
import { type EnrollmentSummary, type PlayerHistory } from '@/core/api/records/playerHistory';
import { sportKey } from '@/core/domain/sports';
import { capitalize } from '@/core/format';
import { type Goods } from '@/payments/takenPayments';

/** Those in force first. */
export const enrollmentsOf = ({ active_enrollments, past_enrollments }: PlayerHistory) => [
  ...active_enrollments,
  ...past_enrollments,
];

export const enrollmentWith = (history: PlayerHistory | undefined, id: string | undefined) =>
  history && enrollmentsOf(history).find(({ enrollment_id }) => enrollment_id === id);

/** "GOLD  monthly PLAN" is "Gold Monthly Plan". */
export const titleCasePlan = (name: string | null) =>
  (name ?? '').toLowerCase().split(' ').filter(Boolean).map(capitalize).join(' ');

export const sportOf = ({ sport_type, academy_sport_type }: EnrollmentSummary) =>
  sport_type || academy_sport_type || undefined;

/** A text that names several sports is none of them. */
const isOfSport = (enrollment: EnrollmentSummary, sport: string) => {
  const key = sportKey(sport);
  return key !== '' && sportKey(sportOf(enrollment)) === key;
};

export const paymentsOf = (history: PlayerHistory, { enrollment_id }: EnrollmentSummary) =>
  history.payments.filter((payment) => payment.enrollment_id === enrollment_id);

export const attendanceOf = (history: PlayerHistory, { enrollment_id }: EnrollmentSummary) =>
  history.recent_attendance.filter((mark) => mark.enrollment_id === enrollment_id);

/** The payment in cash that the academy has yet to decide on. */
export const openCashRequestOf = (history: PlayerHistory, enrollment: EnrollmentSummary) =>
  paymentsOf(history, enrollment).find(({ provider, status }) => provider === 'cash' && status === 'pending');

/** What keeps a player from buying another plan for the sport, in the history at one academy. */
export function existingPlanOf(history: PlayerHistory, sport: string) {
  for (const enrollment of history.past_enrollments) {
    if (enrollment.status !== 'pending_cash_approval' || !isOfSport(enrollment, sport)) continue;
    const payment = openCashRequestOf(history, enrollment);
    if (payment) return { kind: 'cash_request', enrollment, payment } as const;
  }
  const enrollment = history.active_enrollments.find((active) => isOfSport(active, sport));
  return enrollment && ({ kind: 'active_plan', enrollment } as const);
}

export type ExistingCheckoutState = NonNullable<ReturnType<typeof existingPlanOf>>;

/**
 * By what the payment for a purchase is found. One that still awaits it needs none when the same plan was paid for, even
 * if that purchase has ended.
 */
export const goodsOf = (
  { status, plan_template_id, enrollment_id }: Partial<EnrollmentSummary>,
  player_id: string | undefined,
): Goods =>
  status === 'pending_payment' && plan_template_id && player_id
    ? { plan_template_id, player_id }
    : { enrollment_id: enrollment_id ?? '' };

/** What ended before it was in force has no sessions to count. */
export const hasBalance = ({ status, start_date }: EnrollmentSummary) => status !== 'cancelled' || Boolean(start_date);

const ratingStatuses: EnrollmentStatus[] = ['active', 'completed', 'expired'];

/** Who has trained at an academy may rate it. */
export const allowsRating = ({ status }: EnrollmentSummary) => ratingStatuses.includes(status);

/** A colour that says how urgent it is to buy the next plan, by the sessions left and their share in percent. */
export function sessionBalanceTone(remaining: number, share: number): 'danger' | 'warning' | 'lime' {
  if (remaining <= 2 || share <= 20) return 'danger';
  return share <= 35 ? 'warning' : 'lime';
}
