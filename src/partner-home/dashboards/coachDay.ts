import { type TrainingSession } from '@/core/api/records/attendance';
import { type Batch } from '@/core/api/records/batch';
import { toIsoDate } from '@/core/calendar';
import { type Route } from '@/core/navigation/routes';

import { findFirstSession, isSessionUpcoming } from './nextSession';

/** What a coach's own batches have ahead of them. */
export function describeCoachDay(batches: Batch[], sessions: TrainingSession[], now: Date) {
  const upcoming = sessions.filter((one) => isSessionUpcoming(one, now));
  const session = findFirstSession(upcoming);
  const batch = batches.find(({ id }) => id === session?.batch_id);
  return {
    activeBatches: batches.filter(({ is_active }) => is_active).length,
    upcomingSessions: upcoming.length,
    next: session && batch && { session, batch, isToday: session.session_date === toIsoDate(now) },
  };
}

export const attendanceRoute = (academyId: string, batch: Batch, session: TrainingSession): Route => ({
  pathname: '/coach-attendance',
  params: {
    academyId,
    batchId: batch.id,
    batchName: batch.name,
    sessionId: session.id,
    sport: batch.sport_type,
    batchSchedule: batch.schedule_summary,
  },
});

/** "07:00-08:30" */
export function formatTimeRange({ starts_at, ends_at }: Pick<TrainingSession, 'starts_at' | 'ends_at'>) {
  const start = starts_at?.slice(0, 5) || 'Any time';
  return ends_at ? `${start}-${ends_at.slice(0, 5)}` : start;
}
