import { ANY_SPORT } from '@/attendance/shared/todayBatches';
import { type AttendanceRecord, type AttendanceRosterItem, type TrainingSession } from '@/core/api/records/attendance';
import { type Page } from '@/core/api/records/page';
import { formatDate } from '@/core/calendar';
import { isEnrollmentEligible } from '@/core/domain/batchRelationship';
import { compareNames, containsText } from '@/core/domain/recordTexts';
import { sportKey, sportsMatch } from '@/core/domain/sports';
import { sessionTimes } from '@/core/domain/weeklySchedule';
import { joinTexts } from '@/core/format';

/** A player's plan on the list of a session, with its mark if it has one. */
export type RosterRow = AttendanceRosterItem & { id: string };

export const isMarked = ({ attendance_record_id }: RosterRow) => attendance_record_id != null;

const everySport = ['', 'sport', sportKey(ANY_SPORT)];

/**
 * Who can be marked on a day, and who is: each player once, by name. Of a player's several plans the marked one counts,
 * else the first.
 */
export function collapsePlayerEnrollments(rows: RosterRow[], day: string, sport = '') {
  const fits = ({ sport_type }: RosterRow) => everySport.includes(sportKey(sport)) || sportsMatch(sport_type, sport);
  const chosen = new Map<string, RosterRow>();
  for (const row of rows) {
    const isEligible = isEnrollmentEligible({ ...row, status: row.enrollment_status }, day) && fits(row);
    const other = chosen.get(row.player_id);
    const isBetter = !other || (isMarked(row) && !isMarked(other));
    if ((isMarked(row) || isEligible) && isBetter) chosen.set(row.player_id, row);
  }
  return [...chosen.values()].sort((a, b) => compareNames(a.player_name, b.player_name));
}

export type RosterFilter = 'all' | 'adults' | 'minors' | 'present';

export const isShown = (row: RosterRow, filter: RosterFilter, search: string) =>
  filters[filter](row) && containsText([row.player_name, row.player_phone, row.player_email, row.plan_name], search);

const filters: Record<RosterFilter, (row: RosterRow) => boolean> = {
  all: () => true,
  adults: ({ player_is_minor }) => !player_is_minor,
  minors: ({ player_is_minor }) => player_is_minor,
  present: isMarked,
};

/** A plan that isn't listed takes the place of the one that was pressed: it was marked before. */
export function withRow(pages: Page<RosterRow>[], changed: RosterRow, pressedId = changed.id) {
  const rows = pages.flatMap(({ data }) => data);
  const row = rows.find(({ id }) => id === changed.id) ?? rows.find(({ id }) => id === pressedId);
  return pages.map((page) => ({ ...page, data: page.data.map((one) => (one === row ? changed : one)) }));
}

/** A mark takes a session off the plan. */
export function marked(row: RosterRow, { id, status, notes, created_at }: AttendanceRecord): RosterRow {
  const remaining_sessions = Math.max(0, row.remaining_sessions - 1);
  return {
    ...row,
    remaining_sessions,
    enrollment_status: remaining_sessions > 0 ? row.enrollment_status : 'completed',
    attendance_record_id: id,
    attendance_status: status,
    attendance_notes: notes,
    attendance_created_at: created_at,
  };
}

/** The session goes back to the plan. */
export const unmarked = (row: RosterRow): RosterRow => ({
  ...row,
  remaining_sessions: row.remaining_sessions + 1,
  enrollment_status: row.enrollment_status === 'completed' ? 'active' : row.enrollment_status,
  attendance_record_id: null,
  attendance_status: null,
  attendance_notes: null,
  attendance_created_at: null,
});

/** "Friday, 18 Dec • 17:00 - 18:15" */
export function formatSessionContext(session: TrainingSession | undefined, today: string, schedule = '') {
  const { starts_at, ends_at } = session ?? sessionTimes(schedule);
  const times = starts_at ? joinTexts([starts_at, ends_at].map(withoutSeconds), ' - ') : '';
  return joinTexts([formatDate(session?.session_date ?? today, 'dddd, D MMM'), times], ' • ');
}

const withoutSeconds = (time: string | null | undefined) => time?.split(':').slice(0, 2).join(':');
