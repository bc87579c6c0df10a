import { type CoachExperience } from '@/core/api/records/coachProfile';

type Period = Pick<CoachExperience, 'start_date' | 'end_date' | 'is_current'>;

const MONTHS = ['jan', 'feb', 'mar', 'apr', 'may', 'jun', 'jul', 'aug', 'sep', 'oct', 'nov', 'dec'];

/** The years that count in a coach's own profile. */
const RECENT_YEARS = /^(?:19|20)/;

const monthNumber = (year: number, index: number) => year * 12 + index;

/** "Sep 2019", "september 2019" and "SEPT 2019" are one month, whose number is 1 below that of the next. */
export function parseExperienceMonth(text: string | null | undefined, years = RECENT_YEARS) {
  const [, name = '', year = ''] = /^([a-z]+)\s+(\d{4})$/i.exec(text?.trim() ?? '') ?? [];
  const index = MONTHS.indexOf(name.slice(0, 3).toLowerCase());
  return index >= 0 && years.test(year) ? monthNumber(Number(year), index) : undefined;
}

function monthsOf({ start_date, end_date }: Period, years: RegExp) {
  const start = parseExperienceMonth(start_date, years) ?? -1;
  return { start, end: parseExperienceMonth(end_date, years) ?? start };
}

/** For `sort`: what still lasts comes first, then what ended last. */
export function compareExperiencesDescending(first: Period, second: Period, years = RECENT_YEARS) {
  const a = monthsOf(first, years);
  const b = monthsOf(second, years);
  return Number(second.is_current) - Number(first.is_current) || b.end - a.end || b.start - a.start;
}

/** The months in which the coach had at least one of these roles, the first and the last included. */
export function calculateExperienceMonths(experiences: Period[], now: Date, years = RECENT_YEARS) {
  const thisMonth = monthNumber(now.getFullYear(), now.getMonth());
  const spans = experiences
    .map(({ start_date, end_date, is_current }) => ({
      start: parseExperienceMonth(start_date, years) ?? Infinity,
      end: is_current ? thisMonth : (parseExperienceMonth(end_date, years) ?? -1),
    }))
    .sort((a, b) => a.start - b.start);

  let total = 0;
  let counted = -1;
  for (const { start, end } of spans) {
    total += Math.max(0, end - Math.max(start, counted + 1) + 1);
    counted = Math.max(counted, end);
  }
  return total;
}

/** "Jan 2020 - Present", in the words in which the months are stored. */
export function formatExperiencePeriod({ start_date, end_date, is_current }: Period) {
  const start = start_date || 'Start date not added';
  const end = is_current ? 'Present' : end_date;
  return end ? `${start} - ${end}` : start;
}
