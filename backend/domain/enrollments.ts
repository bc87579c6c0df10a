import {
  type BulkValidityAdjustment,
  type Enrollment,
  type EnrollmentStatus,
  type ValidityAdjustment,
} from '@/core/api/records/enrollment';
import { type EnrollmentSummary } from '@/core/api/records/playerHistory';
import { sportsMatch } from '@/core/domain/sports';
import { type Login } from '@backend/records/logins';
import { type Player } from '@backend/records/players';
import { type EnrollmentRecord } from '@backend/records/training';
import { Refusal } from '@backend/refusal';
import { itemsWith, recordOf, type State } from '@backend/state';
import { contains } from '@backend/texts';

import { isOpenToPlayers } from './academyStatus';
import { tellPlayer } from './notifications';
import {
  hasPaid,
  paymentsFor,
  type Purchase,
  statusOf as paymentStatusOf,
  unpaidStatus,
  voidPayments,
} from './payments';
import { hasBatchCoverage } from './plans';
import { isMinor, livePlayer, photoOf } from './players';
import { memberWith } from './rights';

type Standing = Pick<Enrollment, 'status' | 'remaining_sessions'> & {
  validity?: { paidAt: string; validDays: number };
};

/** In force from the day of its payment, until its sessions are used or its days are over. */
function standingOf(state: State, enrollment: EnrollmentRecord): Standing {
  const { session_count, validity_days } = recordOf(state.plans, enrollment.plan_template_id);
  const payments = paymentsFor(state, enrollment.id);
  const paidAt = payments.find(hasPaid)?.captured_at;
  const isCancelled = enrollment.cancelled_at !== null;
  if (!paidAt) {
    return { status: isCancelled ? 'cancelled' : unpaidStatus(payments), remaining_sessions: session_count };
  }
  const used = itemsWith(state.attendance, 'enrollment_id', enrollment.id).filter(({ status }) => status === 'present');
  const remaining_sessions = session_count - used.length;
  const validDays = enrollment.validity_changes.reduce((sum, { days_delta }) => sum + days_delta, validity_days);
  const inForce = state.clock.daysSince(paidAt) <= validDays ? 'active' : 'expired';
  return {
    status: remaining_sessions <= 0 ? 'completed' : isCancelled ? 'cancelled' : inForce,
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

/** For a player whose profile is deleted. One that is used up comes to no new life, should a mark be taken away. */
export function endPlans(state: State, { id }: Player) {
  for (const enrollment of itemsWith(state.enrollments, 'player_id', id)) {
    if (statusOf(state, enrollment) !== 'expired') enrollment.cancelled_at ??= state.clock.instant();
  }
}

/** Gives back days that were lost, or takes some away. */
export function adjustValidity(state: State, enrollment: EnrollmentRecord, { days_delta, reason }: ValidityAdjustment) {
  livePlayer(state, enrollment.player_id);
  const { status, remaining_sessions, validity } = standingOf(state, enrollment);
  if (!validity || remaining_sessions <= 0 || !['active', 'expired'].includes(status)) {
    throw new Refusal(409, 'Only a plan that was paid for and has sessions left can be moved.');
  }
  if (!canMove(state, enrollment, days_delta)) throw new Refusal(409, 'A plan cannot end before its first day.');
  enrollment.validity_changes.push({ days_delta, reason });
  const days = Math.abs(days_delta) === 1 ? '1 day' : `${Math.abs(days_delta)} days`;
  tellPlayer(state, enrollment.player_id, {
    notification_type: 'enrollment_validity_adjusted',
    title: `${recordOf(state.plans, enrollment.plan_template_id).name} ends ${days} ${days_delta > 0 ? 'later' : 'earlier'}`,
    body: reason,
    academy_id: enrollment.academy_id,
    enrollment_id: enrollment.id,
  });
  return academyEnrollment(state, enrollment);
}

/** Moves all active plans of an academy, or those of one of its plans. Answers those that it has moved. */
export const adjustAllValidity = (
  state: State,
  academyId: string,
  { days_delta, reason, ...scope }: BulkValidityAdjustment,
) =>
  state.enrollments
    .filter(
      (enrollment) =>
        enrollment.academy_id === academyId &&
        statusOf(state, enrollment) === 'active' &&
        (scope.scope === 'all_active' || enrollment.plan_template_id === scope.plan_template_id),
    )
    .filter((enrollment) => canMove(state, enrollment, days_delta))
    .map((enrollment) => adjustValidity(state, enrollment, { days_delta, reason }));

function canMove(state: State, enrollment: EnrollmentRecord, days: number) {
  const { validity } = standingOf(state, enrollment);
  return validity !== undefined && validity.validDays + days >= 0;
}

export function planPurchase(state: State, enrollmentId: string): Purchase {
  const [enrollment] = itemsWith(state.enrollments, 'id', enrollmentId);
  if (!enrollment) throw new Refusal(404, 'This purchase is not available.');
  const { id, player_id, academy_id, price_minor, plan_template_id } = enrollment;
  const plan = recordOf(state.plans, plan_template_id);
  return {
    player_id,
    academy_id,
    amount_minor: price_minor,
    label: plan.name,
    sport_type: plan.sport_type,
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
      voidPayments(state, id, 'Cancelled');
    },
  };
}

type Search = Partial<Pick<Enrollment, 'status' | 'plan_template_id'>> & {
  /** Names a batch which the players could join. */
  assignment_batch_id?: string;
  q?: string;
};

/** An academy's, the newest first. */
export function enrollmentsAt(
  state: State,
  academyId: string,
  { assignment_batch_id, q = '', ...search }: Search = {},
) {
  const batch = state.batches.find(({ id }) => id === assignment_batch_id);
  const mayJoin = ({ sport_type, assigned_batch_id }: Enrollment) =>
    batch?.academy_id === academyId &&
    assigned_batch_id !== batch.id &&
    (batch.sport_type === null || sportsMatch(sport_type, batch.sport_type));
  return state.enrollments
    .filter(({ academy_id }) => academy_id === academyId)
    .toReversed()
    .map((enrollment) => academyEnrollment(state, enrollment))
    .filter(
      (enrollment) =>
        enrollment.status === (search.status ?? enrollment.status) &&
        enrollment.plan_template_id === (search.plan_template_id ?? enrollment.plan_template_id) &&
        contains(enrollment.player_name, q) &&
        (!assignment_batch_id || mayJoin(enrollment)),
    );
}

/** For the staff of its academy. Nobody else learns that there is one. */
export function enrollmentFor(state: State, login: Login, id: string) {
  const enrollment = state.enrollments.find((one) => one.id === id);
  const academy = state.academies.find((one) => one.id === enrollment?.academy_id);
  if (!enrollment || !academy || !memberWith(state, login, academy, [])) {
    throw new Refusal(404, 'This enrollment is not available.');
  }
  return academyEnrollment(state, enrollment);
}

/** As the academy sees it. */
export function academyEnrollment(state: State, enrollment: EnrollmentRecord): Enrollment {
  const summary = summaryOf(state, enrollment);
  const player = recordOf(state.players, enrollment.player_id);
  const payment = paymentsFor(state, enrollment.id).at(-1);
  return {
    id: enrollment.id,
    academy_id: enrollment.academy_id,
    player_id: player.id,
    player_name: player.full_name,
    player_is_minor: isMinor(state, player),
    player_profile_image_url: photoOf(state, player),
    player_email: player.email,
    player_phone: player.phone,
    plan_template_id: enrollment.plan_template_id,
    plan_name: summary.plan_name,
    sport_type: recordOf(state.plans, enrollment.plan_template_id).sport_type,
    plan_session_count: summary.session_count,
    status: summary.status,
    remaining_sessions: summary.remaining_sessions,
    start_date: summary.start_date,
    end_date: summary.end_date,
    enrollment_source: enrollment.enrollment_source,
    latest_payment_status: payment ? paymentStatusOf(payment) : null,
    latest_payment_id: payment?.id ?? null,
    latest_payment_provider: payment?.provider ?? null,
    assigned_batch_id: summary.assigned_batch_id,
    assigned_batch_name: summary.assigned_batch_name,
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
    assigned_batch_schedule_summary: batch?.schedule_summary ?? null,
  };
}
