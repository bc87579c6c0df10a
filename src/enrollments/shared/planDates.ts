import { type EnrollmentSummary } from '@/core/api/records/playerHistory';
import { formatDate } from '@/core/calendar';

/** "5 Jan 2026" */
export const dayText = (day: string) => formatDate(day, 'D MMM YYYY');

/** From when to when a plan is valid, as far as that is set. */
export function planDates({ start_date, end_date }: Pick<EnrollmentSummary, 'start_date' | 'end_date'>) {
  if (!end_date) return start_date ? `Started ${dayText(start_date)}` : 'Dates not set';
  return start_date ? `${dayText(start_date)} - ${dayText(end_date)}` : `Valid until ${dayText(end_date)}`;
}
