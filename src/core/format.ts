const months = [
  'January',
  'February',
  'March',
  'April',
  'May',
  'June',
  'July',
  'August',
  'September',
  'October',
  'November',
  'December',
];
const weekdays = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'];

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** The names are our own: engines disagree on them ("Sep", "Sept") and on the hour after midnight. */
const pieces: Record<string, (date: Date) => string | number> = {
  YYYY: (date) => date.getFullYear(),
  MMMM: (date) => months[date.getMonth()]!,
  MMM: (date) => months[date.getMonth()]!.slice(0, 3),
  MM: (date) => twoDigits(date.getMonth() + 1),
  DD: (date) => twoDigits(date.getDate()),
  D: (date) => date.getDate(),
  dddd: (date) => weekdays[date.getDay()]!,
  ddd: (date) => weekdays[date.getDay()]!.slice(0, 3),
  HH: (date) => twoDigits(date.getHours()),
  h: (date) => date.getHours() % 12 || 12,
  mm: (date) => twoDigits(date.getMinutes()),
  A: (date) => (date.getHours() < 12 ? 'AM' : 'PM'),
};
const anyPiece = new RegExp(Object.keys(pieces).join('|'), 'g');

/**
 * A moment in the device's time zone, or a calendar date ("2026-03-05") as that very day: "DD MMM YYYY" gives
 * "05 Mar 2026", "MMM D" gives "Mar 5", "h:mm A" gives "6:30 PM". Text that is no date comes back as it is.
 */
export function formatDate(when: string | number | Date, pattern: string) {
  const date = toDate(when);
  if (Number.isNaN(date.getTime())) return String(when);
  return pattern.replace(anyPiece, (piece) => String(pieces[piece]!(date)));
}

/** `new Date` would read a calendar date as midnight in London, which is the day before in half of the world. */
export function toDate(when: string | number | Date) {
  const isCalendarDate = typeof when === 'string' && /^\d{4}-\d\d-\d\d$/.test(when);
  return new Date(isCalendarDate ? `${when}T00:00:00` : when);
}

/** Whole rupees in Indian grouping, "INR 1,50,000"; other currencies with up to two decimals. */
export function formatMoney(amountMinor: number, currencyCode: string) {
  const [locale, maximumFractionDigits] = currencyCode === 'INR' ? ['en-IN', 0] : [undefined, 2];
  return `${currencyCode} ${new Intl.NumberFormat(locale, { maximumFractionDigits }).format(amountMinor / 100)}`;
}

/** Both ends, for Android's engine takes the two decimals of a currency as the least, and refuses a lower maximum. */
const wholeUnits = { minimumFractionDigits: 0, maximumFractionDigits: 0 };

/** "₹1,50,000": whole units with the currency's own sign. */
export const formatPrice = (amountMinor: number, currency: string) =>
  new Intl.NumberFormat('en-IN', { style: 'currency', currency, ...wholeUnits }).format(amountMinor / 100);

/** Without those that are missing or empty. */
export const joinTexts = (texts: (string | null | undefined)[], separator = ', ') =>
  texts.filter(Boolean).join(separator);

/** Only its first letter changes. */
export const capitalize = (text: string) => text.slice(0, 1).toUpperCase() + text.slice(1);

/** "round_robin" is "Round Robin". */
export const titleCase = (text: string) => text.split(/[ _]+/).filter(Boolean).map(capitalize).join(' ');
