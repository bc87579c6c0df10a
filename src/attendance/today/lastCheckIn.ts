import { type AttendanceRecord } from '@/core/api/records/attendance';
import { timeSince } from '@/core/calendar';

/** "Last check-in 5 min ago", by the newest of the marks. */
export function lastCheckIn(marks: AttendanceRecord[]) {
  if (marks.length === 0) return 'Not started';
  const minutes = Math.floor(Math.min(...marks.map(({ created_at }) => timeSince(created_at, 'minute'))));
  const when = () => {
    if (minutes < 1) return 'just now';
    if (minutes < 60) return `${minutes} min ago`;
    return minutes < 24 * 60 ? `${Math.floor(minutes / 60)} hr ago` : 'today';
  };
  return `Last check-in ${when()}`;
}
