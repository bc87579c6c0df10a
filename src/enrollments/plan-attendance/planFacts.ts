import { attendanceOf } from '@/checkout/shared/playerHistory';
import { type EnrollmentStatus } from '@/core/api/records/enrollment';
import { type AttendanceEntry, type EnrollmentSummary, type PlayerHistory } from '@/core/api/records/playerHistory';
import { clockText } from '@/core/domain/batchTexts';
import { titleCase } from '@/core/format';
import { lookUp } from '@/core/lookUp';
import { dayText } from '@/enrollments/shared/planDates';
import { type TagTone } from '@/ui/card/Tag';

export const attendedSessions = (history: PlayerHistory, plan: EnrollmentSummary) =>
  attendanceOf(history, plan).filter(({ status }) => status === 'present');

/** "5 Jan 2026 · 6:30 am - 8:00 am", as far as the times are known. */
export function sessionTime({ session_date, starts_at, ends_at }: AttendanceEntry) {
  if (!starts_at) return dayText(session_date);
  const times = `${clockText(starts_at)}${ends_at ? ` - ${clockText(ends_at)}` : ''}`;
  return `${dayText(session_date)} · ${times.toLowerCase()}`;
}

const statusLooks: Record<EnrollmentStatus, { label: string; tone: TagTone }> = {
  active: { label: 'Active', tone: 'accent' },
  pending_payment: { label: 'Pending payment', tone: 'warning' },
  pending_cash_approval: { label: 'Cash approval', tone: 'warning' },
  completed: { label: 'Completed', tone: 'info' },
  expired: { label: 'Expired', tone: 'neutral' },
  cancelled: { label: 'Cancelled', tone: 'danger' },
};

export const statusLook = (status: string): { label: string; tone: TagTone } =>
  lookUp(statusLooks, status) ?? { label: titleCase(status), tone: 'neutral' };

/** The sessions left, as the ring shows them: never less than none or more than all. */
export const balanceOf = ({ remaining_sessions, session_count }: EnrollmentSummary) => ({
  remaining: Math.max(0, Math.min(remaining_sessions, session_count)),
  total: session_count,
});
