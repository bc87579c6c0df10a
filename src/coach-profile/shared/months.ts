import { formatDate } from '@/core/calendar';

/** What is chosen of a month so far: "Sep" and "2021", each empty until then. */
export type MonthYear = { month: string; year: string };

export const monthOptions = Array.from({ length: 12 }, (_, index) => {
  const label = formatDate(new Date(2000, index), 'MMMM');
  return { label, value: label.slice(0, 3) };
});

const FIRST_YEAR = 1950;

/** The newest first, and some that are still to come. */
export function yearOptions(yearsAhead: number) {
  const last = new Date().getFullYear() + yearsAhead;
  return Array.from({ length: last - FIRST_YEAR + 1 }, (_, index) => {
    const year = String(last - index);
    return { label: year, value: year };
  });
}

/** Reads "September 2021" and "sept. 2021" too, and of "2021" the year alone. */
export function parseMonthYear(text: string | null | undefined): MonthYear {
  const written = (text ?? '').trim().toLowerCase();
  return {
    month: monthOptions.find(({ value }) => written.startsWith(value.toLowerCase()))?.value ?? '',
    year: /\b(?:19|20)\d\d\b/.exec(written)?.[0] ?? '',
  };
}

export const isChosen = ({ month, year }: MonthYear) => Boolean(month && year);

/** "Sep 2021", as the profile has it. */
export const monthText = ({ month, year }: MonthYear) => `${month} ${year}`;
