import { type PublicBatch } from '@/core/api/records/batch';
import { type EnrollmentSummary, type PlayerHistory } from '@/core/api/records/playerHistory';

import { sportsMatch } from './sports';

export type BatchRelationship = { kind: RelationshipKind; label: string; enrollment?: EnrollmentSummary };

type RelationshipKind =
  | 'generic_open'
  | 'generic_assigned'
  | 'assigned'
  | 'plan_required'
  | 'included'
  | 'assigned_elsewhere'
  | 'assignment_required';

export const relationshipIsPositive = (kind: RelationshipKind) => kind === 'assigned' || kind === 'included';

const ASSIGNMENT_REQUIRED = 'ACADEMY ASSIGNMENT REQUIRED';

/** How a batch stands to the plans of a player, or to players in general where there is no history. */
export function getBatchRelationship(
  batch: PublicBatch,
  today: string,
  history?: PlayerHistory | null,
  fallbackSport?: string | null,
): BatchRelationship {
  const isOpen = batch.attendance_mode === 'open';
  if (!history) {
    return isOpen
      ? { kind: 'generic_open', label: 'OPEN TO ELIGIBLE PLANS' }
      : { kind: 'generic_assigned', label: ASSIGNMENT_REQUIRED };
  }

  const eligible = history.active_enrollments.filter((enrollment) => isEnrollmentEligible(enrollment, today));
  const assigned = eligible.find(({ assigned_batch_id }) => assigned_batch_id === batch.id);
  if (assigned) return { kind: 'assigned', label: 'YOUR ASSIGNED BATCH', enrollment: assigned };

  const sport = batch.sport_type || fallbackSport;
  const fitting = eligible.filter(
    ({ academy_id, sport_type }) => academy_id === batch.academy_id && (!sport || sportsMatch(sport_type, sport)),
  );
  const [enrollment] = fitting;
  if (!enrollment) return { kind: 'plan_required', label: `ACTIVE ${(sport || 'sport').toUpperCase()} PLAN REQUIRED` };
  if (isOpen) return { kind: 'included', label: 'INCLUDED WITH YOUR PLAN', enrollment };

  const elsewhere = fitting.find(({ assigned_batch_name }) => assigned_batch_name);
  if (elsewhere) {
    const label = `CURRENT BATCH: ${elsewhere.assigned_batch_name?.toUpperCase()}`;
    return { kind: 'assigned_elsewhere', label, enrollment: elsewhere };
  }
  return { kind: 'assignment_required', label: ASSIGNMENT_REQUIRED, enrollment };
}

/** Whether the player can train with it on a day; on its last one, yes. */
export const isEnrollmentEligible = (
  { status, remaining_sessions, end_date }: Pick<EnrollmentSummary, 'status' | 'remaining_sessions' | 'end_date'>,
  day: string,
) => status === 'active' && remaining_sessions > 0 && (!end_date || end_date >= day);
