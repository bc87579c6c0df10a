import { type Enrollment, type EnrollmentStatus, type ValidityAdjustment } from '@/core/api/records/enrollment';
import { type EnrollmentSummary } from '@/core/api/records/playerHistory';
import { sportsMatch } from '@/core/domain/sports';
import { Refusal } from '@backend/refusal';
import { recordOf, type State } from '@backend/state';

import { isOpenToPlayers } from './academyStatus';
import { scheduleOf } from './batches';
import { tellPlayer } from './notifications';
import { paymentsFor, unpaidStatus } from './payments';
import { hasBatchCoverage } from './plans';
import { type Purchase } from './purchases';

/** The purchase of a plan. How it stands follows from its payments, its marks and the calendar: see `standingOf`. */
export type EnrollmentRecord = Pick<
  Enrollment,
  'id' | 'academy_id' | 'player_id' | 'plan_template_id' | 'enrollment_source' | 'assigned_batch_id'
> & {
  /** What the plan cost on that day. */
  price_minor: number;
  created_at: string;
  cancelled_at: string | null;
  validity_changes: ValidityAdjustment[];
};

type Standing = Pick<Enrollment, 'status' | 'remaining_sessions'> & {
  validity?: { paidAt: string; validDays: number };
};

/** In force from the day of its payment, until its sessions are used or its days are over. */
function standingOf(state: State, enrollment: EnrollmentRecord): Standing {
  const { session_count, validity_days } = recordOf(state.plans, enrollment.plan_template_id);
  const payments = paymentsFor(state, enrollment.id);
  const paidAt = payments.find(({ captured_at }) => captured_at)?.captured_at;
  const isCancelled = enrollment.cancelled_at !== null;
  if (!paidAt) {
    return { status: isCancelled ? 'cancelled' : unpaidStatus(payments), remaining_sessions: session_count };
  }
  const used = state.attendance.filter((mark) => mark.enrollment_id === enrollment.id && mark.status === 'present');
  const remaining_sessions = session_count - used.length;
  const validDays = enrollment.validity_changes.reduce((sum, { days_delta }) => sum + days_delta, validity_days);
  const inForce = state.clock.daysSince(paidAt) <= validDays ? 'active' : 'expired';
  return {
    status: isCancelled ? 'cancelled' : remaining_sessions > 0 ? inForce : 'completed',
    remaining_sessions,
    validity: { paidAt, validDays },
  };
}

export const statusOf = (state: State, enrollment: EnrollmentRecord) => standingOf(state, enrollment).status;

/** By these phrases the app knows what the player has at the academy already. */
const alreadyThere: Partial<Record<EnrollmentStatus, string>> = {
  pending_payment: 'This player has a pending checkout for this sport.',
  pending_cash_approval: 'This player has an open cash payment request for this sport.',
  active: 'This player has an active plan for this sport.',
};

/** A player wants to buy a plan, and has it once it is paid for. */
export function enroll(state: State, playerId: string, planId: string, academyId?: string) {
  const plan = state.plans.find(({ id, is_active }) => id === planId && is_active);
  const academy = plan && recordOf(state.academies, plan.academy_id);
  if (!academy || !isOpenToPlayers(academy) || academy.id !== (academyId ?? academy.id)) {
    throw new Refusal(404, 'This is no active plan any more.');
  }
  for (const other of state.enrollments) {
    if (other.player_id !== playerId || other.academy_id !== plan.academy_id) continue;
    const complaint = alreadyThere[statusOf(state, other)];
    const { sport_type } = recordOf(state.plans, other.plan_template_id);
    if (complaint && sportsMatch(sport_type, plan.sport_type)) throw new Refusal(409, complaint);
  }
  if (!hasBatchCoverage(state, plan)) throw new Refusal(409, 'No batch trains for this plan yet.');
  const enrollment: EnrollmentRecord = {
    id: state.newId(),
    academy_id: plan.academy_id,
    player_id: playerId,
    plan_template_id: plan.id,
    enrollment_source: 'self_service',
    assigned_batch_id: null,
    price_minor: plan.price_minor,
    created_at: state.clock.instant(),
    cancelled_at: null,
    validity_changes: [],
  };
  state.enrollments.push(enrollment);
  return enrollment;
}

/** Gives back days that were lost, or takes some away. */
export function adjustValidity(state: State, enrollment: EnrollmentRecord, { days_delta, reason }: ValidityAdjustment) {
  const { status, validity } = standingOf(state, enrollment);
  if (!validity || !['active', 'expired'].includes(status)) {
    throw new Refusal(409, 'Only a plan that was paid for and has sessions left can be moved.');
  }
  if (validity.validDays + days_delta < 0) throw new Refusal(409, 'A plan cannot end before its first day.');
  enrollment.validity_changes.push({ days_delta, reason });
  const days = Math.abs(days_delta) === 1 ? '1 day' : `${Math.abs(days_delta)} days`;
  tellPlayer(state, enrollment.player_id, {
    notification_type: 'enrollment_validity_adjusted',
    title: `${recordOf(state.plans, enrollment.plan_template_id).name} ends ${days} ${days_delta > 0 ? 'later' : 'earlier'}`,
    body: reason,
    academy_id: enrollment.academy_id,
    enrollment_id: enrollment.id,
  });
}

export function planPurchase(state: State, enrollmentId: string): Purchase {
  const enrollment = state.enrollments.find(({ id }) => id === enrollmentId);
  if (!enrollment) throw new Refusal(404, 'This purchase is not available.');
  const { id, player_id, academy_id, price_minor, plan_template_id } = enrollment;
  const plan = recordOf(state.plans, plan_template_id);
  return {
    player_id,
    academy_id,
    amount_minor: price_minor,
    label: plan.name,
    status: statusOf(state, enrollment),
    whenPaid: () =>
      tellPlayer(state, player_id, {
        notification_type: 'enrollment_active',
        title: `${plan.name} is active`,
        body: `${plan.session_count} sessions in ${plan.validity_days} days. See you at training!`,
        academy_id,
        enrollment_id: id,
      }),
    whenCashRefused: () => {
      enrollment.cancelled_at = state.clock.instant();
    },
  };
}

/** As the player sees it. */
export function summaryOf(state: State, enrollment: EnrollmentRecord): EnrollmentSummary {
  const academy = recordOf(state.academies, enrollment.academy_id);
  const plan = recordOf(state.plans, enrollment.plan_template_id);
  const batch = state.batches.find(({ id }) => id === enrollment.assigned_batch_id);
  const { status, remaining_sessions, validity } = standingOf(state, enrollment);
  return {
    enrollment_id: enrollment.id,
    academy_id: academy.id,
    academy_name: academy.name,
    academy_sport_type: academy.sport_type,
    plan_template_id: plan.id,
    plan_name: plan.name,
    sport_type: plan.sport_type,
    session_count: plan.session_count,
    status,
    remaining_sessions,
    start_date: validity ? state.clock.dayOf(validity.paidAt) : null,
    end_date: validity ? state.clock.dayOf(validity.paidAt, validity.validDays) : null,
    assigned_batch_id: batch?.id ?? null,
    assigned_batch_name: batch?.name ?? null,
    assigned_batch_schedule_summary: batch ? scheduleOf(batch) : null,
  };
}
