import dayjs from 'dayjs';
import isoWeek from 'dayjs/plugin/isoWeek';

dayjs.extend(isoWeek);

/**
 * Dates and times on the phone's own calendar, wherever it is. A day is "2026-03-05" or a `Date` at 00:00, and never an
 * instant: `new Date('2026-03-05')` is the day before in half of the world.
 */

const ISO_DATE = 'YYYY-MM-DD';

/**
 * "DD MMM YYYY" gives "05 Mar 2026", "MMM D" gives "Mar 5", "ddd, h:mm A" gives "Thu, 6:30 PM": the same on every device.
 * Text that is no date comes back as it is.
 */
export function formatDate(when: string | number | Date, pattern: string) {
  const date = dayjs(when);
  return date.isValid() ? date.format(pattern) : String(when);
}

export const toIsoDate = (date: Date) => formatDate(date, ISO_DATE);

/** None for a text that isn't "YYYY-MM-DD", or names a day that doesn't exist. No one means a year before 1000. */
export function parseIsoDate(text: string | null | undefined) {
  if (!text || !/^[1-9]/.test(text)) return undefined;
  const date = dayjs(text);
  // Month 13 would be the next January.
  return date.format(ISO_DATE) === text ? date.toDate() : undefined;
}

export const startOfDay = (date: Date) => dayjs(date).startOf('day').toDate();

/** Its last millisecond. */
export const endOfDay = (date: Date) => dayjs(date).endOf('day').toDate();

/** Its Monday. */
export const startOfWeek = (date: Date) => dayjs(date).startOf('isoWeek').toDate();

/** The same day that many years earlier: 28 February for a 29th that was missing then. */
export const yearsBefore = (day: string, years: number) => dayjs(day).subtract(years, 'year').format(ISO_DATE);

/** The day that many days later, or earlier. */
export const addDays = (day: string, days: number) => dayjs(day).add(days, 'day').format(ISO_DATE);

export const todayIso = () => toIsoDate(new Date());

/** That many days from today on. */
export const futureIso = (days: number) => addDays(todayIso(), days);

/** How many of these units have passed, with fractions: below 0 before the instant, `NaN` where there is none. */
export const timeSince = (instant: string | null | undefined, unit: 'minute' | 'hour' | 'day', now: Date) =>
  dayjs(now).diff(instant ?? null, unit, true);

/** In whole years. Who is born on 29 February gets a year older on 1 March where that day is missing. */
export function calculateAge(birth: Date, today: Date) {
  const hadBirthday = formatDate(today, 'MMDD') >= formatDate(birth, 'MMDD');
  return today.getFullYear() - birth.getFullYear() - (hadBirthday ? 0 : 1);
}
