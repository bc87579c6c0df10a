import {
  type PastAttendanceAction,
  type PastAttendanceAdjustment,
  type PastAttendanceRosterItem,
} from '@/core/api/records/attendance';
import { addDays, formatDate } from '@/core/calendar';

/** A player's plan on the list of a past day. */
export type PastRow = PastAttendanceRosterItem & { id: string };

/** What is to become of a plan's mark, by the plan. They keep the order in which they were chosen. */
export type Changes = Record<string, PastAttendanceAction>;

/** The days before today, the newest first. */
export const pastDateOptions = (today: string, count: number) =>
  Array.from({ length: count }, (_, index) => {
    const value = addDays(today, -1 - index);
    return { value, label: formatDate(value, 'ddd DD MMM') };
  });

/** "HH:MM", as the backend stores it. */
export const isTime = (text: string) => /^([01]\d|2[0-3]):[0-5]\d$/.test(text);

/** "7:00:00" as it is typed: "07:00". */
export const typedTime = (time = '') => /^\d{1,2}:\d{2}/.exec(time)?.[0].padStart(5, '0') ?? '';

export const isPresent = ({ attendance_status }: PastRow) => attendance_status === 'present';

const isLocked = ({ can_change, pending_correction_id }: PastRow) => !can_change || pending_correction_id != null;

export function togglePlayer(changes: Changes, row: PastRow): Changes {
  if (isLocked(row)) return changes;
  const { [row.id]: chosen, ...others } = changes;
  return chosen ? others : { ...changes, [row.id]: isPresent(row) ? 'remove_present' : 'mark_present' };
}

/** Without those that the list shows as done by now, or as impossible. It needn't hold all players. */
export function pendingChanges(changes: Changes, rows: PastRow[]): Changes {
  const isPending = ([enrollmentId, action]: [string, PastAttendanceAction]) => {
    const row = rows.find(({ id }) => id === enrollmentId);
    return !row || (!isLocked(row) && isPresent(row) === (action === 'remove_present'));
  };
  return Object.fromEntries(Object.entries(changes).filter(isPending));
}

/** What the list shows: each plan with what is to become of its mark. A player is marked with one of them only. */
export function withChanges(rows: PastRow[], changes: Changes): (PastRow & { action?: PastAttendanceAction })[] {
  const marked = new Map(rows.filter(({ id }) => changes[id] === 'mark_present').map((row) => [row.player_id, row]));
  return rows.map((row) => {
    const action = changes[row.id];
    const other = marked.get(row.player_id);
    if (action || !other || isLocked(row)) return { ...row, action };
    return { ...row, can_change: false, ineligibility_reason: `Will be marked with the plan “${other.plan_name}”` };
  });
}

type Entered = { changes: Changes; reason: string; startsAt: string; endsAt: string };

/** What is sent. Typed times go before those of the batch's schedule. */
export function toAdjustment(
  { changes, reason, startsAt, endsAt }: Entered,
  day: string,
  schedule: Pick<PastAttendanceAdjustment, 'starts_at' | 'ends_at'>,
): PastAttendanceAdjustment {
  const starts_at = startsAt || schedule.starts_at;
  const ends_at = endsAt || schedule.ends_at;
  return {
    session_date: day,
    ...(starts_at && { starts_at }),
    ...(ends_at && { ends_at }),
    reason: reason.trim(),
    changes: Object.entries(changes).map(([enrollment_id, action]) => ({ enrollment_id, action })),
  };
}

type Look = {
  status: string;
  label: string;
  tone: 'lime' | 'danger' | 'muted';
  icon: 'lock-outline' | 'minus' | 'check';
  isTicked: boolean;
  isDisabled?: boolean;
  /** Below the icon: what a press does with who wasn't there. */
  word?: 'MARK';
};

/** What a row says, by its mark and by what is to become of that. */
export function lookOf(row: PastRow, action: PastAttendanceAction | undefined): Look {
  const { player_name: name, ineligibility_reason, pending_correction_id } = row;
  const stored: Pick<Look, 'status' | 'tone' | 'isTicked'> = isPresent(row)
    ? { status: 'Present', tone: 'lime', isTicked: true }
    : { status: ineligibility_reason || 'Not marked', tone: 'muted', isTicked: false };
  if (isLocked(row)) {
    const locked = { label: `${name}. Attendance cannot be changed`, icon: 'lock-outline', isDisabled: true } as const;
    const pending = pending_correction_id != null && { status: 'Player correction pending' };
    return { ...stored, ...pending, ...locked };
  }
  if (action === 'remove_present') {
    const label = `Restore ${name} attendance`;
    return { status: 'Will be removed', label, tone: 'danger', icon: 'minus', isTicked: false };
  }
  if (action === 'mark_present') {
    const label = `Undo marking ${name} present`;
    return { status: 'Will be marked present', label, tone: 'lime', icon: 'check', isTicked: true };
  }
  return isPresent(row)
    ? { ...stored, label: `Remove ${name} from attendance`, icon: 'check' }
    : { ...stored, label: `Mark ${name} present`, icon: 'check', word: 'MARK' };
}
