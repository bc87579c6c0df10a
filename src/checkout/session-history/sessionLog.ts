/*
 * Prepares a plan's attendance for display: its entries in order of training time, an icon for its
 * sport and the name of whoever marked an entry. Filtering by plan and choosing the sport are left
 * to the shared history helpers.
 */
import { attendanceOf, sportOf } from '@/checkout/shared/playerHistory';
import { type AttendanceEntry, type EnrollmentSummary, type PlayerHistory } from '@/core/api/records/playerHistory';
import { type IconName } from '@/ui/text/Icon';

export type SortDirection = 'newest' | 'oldest';

/** By the time of the training, not of the mark. */
export function sessionsOf(history: PlayerHistory, enrollment: EnrollmentSummary, direction: SortDirection) {
  const sign = direction === 'newest' ? -1 : 1;
  // `attendanceOf` filters into a new array, so sorting in place leaves the loaded history
  // untouched.
  return attendanceOf(history, enrollment).sort((a, b) => sign * (getSessionSortTime(a) - getSessionSortTime(b)));
}

/**
 * A missing or empty start time becomes midnight, which puts the entry before the day's later
 * sessions when the oldest come first.
 */
const getSessionSortTime = ({ session_date, starts_at }: AttendanceEntry) =>
  Date.parse(`${session_date}T${starts_at || '00:00:00'}`);

/** The first whose name the sport contains; table tennis is played with a racket, too. */
const sportIcons = [
  ['tennis', 'tennis'],
  ['football', 'soccer'],
  ['cricket', 'cricket'],
  ['basketball', 'basketball'],
  ['badminton', 'badminton'],
] as const;

export function getSportIcon(enrollment: EnrollmentSummary): IconName {
  // Lower case lets "Badminton" match; no sport at all becomes an empty text, which matches no
  // name and ends at the dumbbell.
  const sport = sportOf(enrollment)?.toLowerCase() ?? '';
  return sportIcons.find(([name]) => sport.includes(name))?.[1] ?? 'dumbbell';
}

export const getMarkerLabel = ({ marked_by_role, marked_by_name }: AttendanceEntry) =>
  marked_by_role === 'academy_owner' ? 'Academy owner' : marked_by_name;
