import { formatDate, parseIsoDate, startOfDay } from '@/core/calendar';

/** "2000-08-21" while its eight digits are being typed. */
export function formatDateInput(text: string) {
  const digits = text.replaceAll(/\D/g, '').slice(0, 8);
  return [digits.slice(0, 4), digits.slice(4, 6), digits.slice(6)].filter(Boolean).join('-');
}

/** What has been typed of a date: the digits of "DDMMYYYY", as far as they have come. */

export const digitsOf = (text: string) => text.replaceAll(/\D/g, '').slice(0, 8);

export const draftFrom = (value: string) => (parseIsoDate(value) ? formatDate(value, 'DDMMYYYY') : '');

/** "12 / 05 / 2024" */
export const displayDraft = (digits: string) =>
  [digits.slice(0, 2), digits.slice(2, 4), digits.slice(4)].filter(Boolean).join(' / ');

export type DateRefusal = 'invalid' | 'beforeMin' | 'afterMax';

/** The days of both count as well. */
export type Bounds = {
  minDate?: Date;
  maxDate?: Date;
  /** A day that stands already, and is accepted whatever the bounds are by now. */
  standing?: string;
};

/** The date in wire form, or why it is refused; neither while digits are missing. */
export function judgeDraft(
  digits: string,
  { minDate, maxDate, standing }: Bounds,
): { value?: string; refusal?: DateRefusal } {
  if (digits.length < 8) return {};
  const value = `${digits.slice(4)}-${digits.slice(2, 4)}-${digits.slice(0, 2)}`;
  const date = parseIsoDate(value);
  if (!date) return { refusal: 'invalid' };
  if (value === standing) return { value };
  if (minDate && date < startOfDay(minDate)) return { refusal: 'beforeMin' };
  if (maxDate && date > startOfDay(maxDate)) return { refusal: 'afterMax' };
  return { value };
}
