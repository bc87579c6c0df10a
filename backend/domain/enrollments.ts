import { type Enrollment } from '@/core/api/records/enrollment';
import { type EnrollmentSummary, type PlayerHistory } from '@/core/api/records/playerHistory';
import { recordOf, type State } from '@backend/state';

import { scheduleOf } from './batches';
import { type Login } from './logins';
import { ownPlayer } from './players';

export type EnrollmentRecord = Pick<
  Enrollment,
  | 'id'
  | 'academy_id'
  | 'player_id'
  | 'plan_template_id'
  | 'status'
  | 'remaining_sessions'
  | 'start_date'
  | 'end_date'
  | 'enrollment_source'
  | 'assigned_batch_id'
>;

/** What a player of this login has done everywhere, or at one academy; the newest purchase first. */
export function historyOf(state: State, login: Login, playerId: string, academyId?: string): PlayerHistory {
  const player = ownPlayer(state, login, playerId);
  const enrollments = state.enrollments
    .filter(({ player_id, academy_id }) => player_id === player.id && (!academyId || academy_id === academyId))
    .toReversed()
    .map((enrollment) => summaryOf(state, enrollment));
  return {
    active_enrollments: enrollments.filter(({ status }) => status === 'active'),
    past_enrollments: enrollments.filter(({ status }) => status !== 'active'),
    payments: [],
    recent_attendance: [],
    tournaments: [],
  };
}

function summaryOf(state: State, enrollment: EnrollmentRecord): EnrollmentSummary {
  const academy = recordOf(state.academies, enrollment.academy_id);
  const plan = recordOf(state.plans, enrollment.plan_template_id);
  const batch = state.batches.find(({ id }) => id === enrollment.assigned_batch_id);
  return {
    enrollment_id: enrollment.id,
    academy_id: academy.id,
    academy_name: academy.name,
    academy_sport_type: academy.sport_type,
    plan_template_id: plan.id,
    plan_name: plan.name,
    sport_type: plan.sport_type,
    status: enrollment.status,
    session_count: plan.session_count,
    remaining_sessions: enrollment.remaining_sessions,
    start_date: enrollment.start_date,
    end_date: enrollment.end_date,
    assigned_batch_id: batch?.id ?? null,
    assigned_batch_name: batch?.name ?? null,
    assigned_batch_schedule_summary: batch ? scheduleOf(batch) : null,
  };
}
