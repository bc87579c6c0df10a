import { type EnrollmentRecord } from '@backend/domain/enrollments';
import { recordOf, type State } from '@backend/state';

import { type AcademyKey } from './academies';
import { batchId } from './batches';
import { planId } from './plans';
import { playerId } from './players';
import { seedId } from './seedId';

export function seedEnrollments(state: State) {
  const enroll = (player: string, academy: AcademyKey, plan: string, startedDaysAgo: number, batch?: string) => {
    const { id, academy_id, session_count, validity_days } = recordOf(state.plans, planId(academy, plan));
    const isOver = startedDaysAgo > validity_days;
    const used = Math.floor((session_count * startedDaysAgo) / validity_days);
    const enrollment: EnrollmentRecord = {
      id: seedId(`enrollment ${academy} ${player} ${plan}`),
      academy_id,
      player_id: playerId(player),
      plan_template_id: id,
      status: isOver ? 'expired' : 'active',
      remaining_sessions: isOver ? 1 : session_count - used,
      start_date: state.clock.date(-startedDaysAgo),
      end_date: state.clock.date(validity_days - startedDaysAgo),
      enrollment_source: 'self_service',
      assigned_batch_id: batch ? batchId(academy, batch) : null,
    };
    state.enrollments.push(enrollment);
  };

  enroll('Aarav Iyer', 'monsoon', 'Weekend 8', 120);
  enroll('Aarav Iyer', 'monsoon', 'Evening 12', 12, 'Under 12, evening');
  enroll('Rohan Kulkarni', 'redClay', 'First Serve 6', 70);
  enroll('Rohan Kulkarni', 'nightShuttle', 'Late Smash 10', 9);

  for (const player of ['Kavya Nair', 'Imran Shaikh', 'Zoya Sheikh', 'Ishita Banerjee', 'Aditya Vaidya']) {
    enroll(player, 'monsoon', 'Evening 12', 20, 'Under 16, evening');
  }
}
