import { type TrainingSession } from '@/core/api/records/attendance';
import { formatDate, toIsoDate } from '@/core/calendar';

type Scheduled = Pick<TrainingSession, 'status' | 'session_date' | 'starts_at' | 'ends_at'>;

/** Moments compare as texts, also those of "6:30" and "18:00:00". */
const momentOf = (when: string | Date) => formatDate(when, 'YYYY-MM-DD HH:mm:ss.SSS');

/** A session is up next until it has ended; without an end, until it starts; without any time, all day. */
export function isSessionUpcoming({ status, session_date, starts_at, ends_at }: Scheduled, now: Date) {
  const today = toIsoDate(now);
  if (status !== 'scheduled' || session_date !== today) return status === 'scheduled' && session_date > today;
  const end = ends_at || starts_at;
  return !end || momentOf(now) <= momentOf(`${today} ${end}`);
}

/** On its day, a session without a start comes before the others. */
export function findFirstSession<Session extends Scheduled>(sessions: Session[]) {
  const starts = sessions.map(({ session_date, starts_at }) => momentOf(`${session_date} ${starts_at ?? ''}`));
  const first = starts.reduce((best, start, index) => (start < starts[best]! ? index : best), 0);
  return sessions[first];
}
