import { type TrainingSession } from '@/core/api/records/attendance';
import { toIsoDate } from '@/core/calendar';

type Scheduled = Pick<TrainingSession, 'status' | 'session_date' | 'starts_at' | 'ends_at'>;

/** A session is up next until it has ended; without an end, until it starts; without any time, all day. */
export function isSessionUpcoming({ status, session_date, starts_at, ends_at }: Scheduled, now: Date) {
  const today = toIsoDate(now);
  if (status !== 'scheduled' || session_date !== today) return status === 'scheduled' && session_date > today;
  const end = ends_at || starts_at;
  return !end || now <= new Date(`${today}T${end}`);
}

/** On its day, a session without a start comes before the others. */
const startOf = ({ session_date, starts_at }: Scheduled) => `${session_date} ${starts_at ?? ''}`;

export function findNextSession<Session extends Scheduled>(sessions: Session[], now: Date) {
  const upcoming = sessions.filter((session) => isSessionUpcoming(session, now));
  return upcoming.reduce<Session | undefined>(
    (next, session) => (next && startOf(next) <= startOf(session) ? next : session),
    undefined,
  );
}
