import { type AttendanceRecord } from '@/core/api/records/attendance';
import { timeSince } from '@/core/calendar';
import { sportKey } from '@/core/domain/sports';

/** What both lists of the Attendance tab are searched by. The sport is a chip's; none stands for all of them. */
export type AttendanceFilter = { search: string; sport?: string };

/** Whether a batch is among those looked for. */
export function isFound(name: string, sport: string | null, filter: AttendanceFilter) {
  const search = filter.search.trim().toLowerCase();
  return (
    (filter.sport === undefined || sportKey(sport) === sportKey(filter.sport)) &&
    (name.toLowerCase().includes(search) || (sport ?? '').toLowerCase().includes(search))
  );
}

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
