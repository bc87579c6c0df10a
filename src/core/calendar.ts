import { formatDate, toDate } from './format';

/** Calendar days of the device, at 00:00. */

export const startOfDay = (date: Date) => new Date(date.getFullYear(), date.getMonth(), date.getDate());

export const toIsoDate = (date: Date) => formatDate(date, 'YYYY-MM-DD');

/** None for a text that isn't "YYYY-MM-DD", or names a day that doesn't exist. No one means a year before 1000. */
export function parseIsoDate(text: string | null | undefined) {
  if (!text || !/^[1-9]/.test(text)) return undefined;
  const date = toDate(text);
  return toIsoDate(date) === text ? date : undefined;
}
