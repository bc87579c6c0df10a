/*
 * Turns the status, days and batch schedule of a plan into the texts shown for them.
 */
import { type EnrollmentStatus } from '@/core/api/records/enrollment';
import { formatDate } from '@/core/calendar';
import { formatBatchTime } from '@/core/domain/batchTexts';

export const statusLabel = (status: EnrollmentStatus) =>
  `${status === 'pending_payment' ? 'pending' : status.replaceAll('_', ' ')} plan`.toUpperCase();

/** "Jan 05, 2026" */
export const dayText = (day: string | null) => (day ? formatDate(day, 'MMM DD, YYYY') : '-');

/**
 * Anchored at both ends, so "18:00 - 19:30 indoors" does not match and is shown as written.
 */
const hours = /^(\d{1,2}:\d\d)\s*(?:[-–]|to)\s*(\d{1,2}:\d\d)$/i;

/** What a schedule says after its days: "Mon, Wed • 18:00 - 19:30" is "6:00 PM – 7:30 PM". */
export function formatAssignedBatchTime(schedule: string | null) {
  // Only the second part counts: "Sat • Evening squad • Pitch 2" gives "Evening squad", and a
  // schedule without a bullet gives undefined.
  const time = schedule?.split('•')[1]?.trim();
  const [, starts_at, ends_at] = time?.match(hours) ?? [];
  return starts_at && ends_at ? formatBatchTime({ starts_at, ends_at }) : time;
}
