const RUPEES = 'INR';

/** An amount of a record that names no currency is in rupees. */
type Currency = string | null | undefined;

/** "INR 1,50,000": whole rupees in Indian grouping; other currencies with up to two decimals. */
export function formatMoney(amountMinor: number, currency: Currency) {
  const code = currency || RUPEES;
  const [locale, maximumFractionDigits] = code === RUPEES ? ['en-IN', 0] : [undefined, 2];
  return `${code} ${new Intl.NumberFormat(locale, { maximumFractionDigits }).format(amountMinor / 100)}`;
}

/** Both ends, for Android's engine takes the two decimals of a currency as the least, and refuses a lower maximum. */
const fractionDigits = {
  none: { minimumFractionDigits: 0, maximumFractionDigits: 0 },
  needed: { minimumFractionDigits: 0, maximumFractionDigits: 2 },
  always: { minimumFractionDigits: 2, maximumFractionDigits: 2 },
};

/** "₹1,50,000": with the currency's own sign, or as `formatMoney` has it where the code is no currency's. */
export function formatPrice(amountMinor: number, currency: Currency, decimals: keyof typeof fractionDigits = 'none') {
  const code = currency || RUPEES;
  const style = { style: 'currency', currency: code, ...fractionDigits[decimals] } as const;
  try {
    return new Intl.NumberFormat(code === RUPEES ? 'en-IN' : 'en-US', style).format(amountMinor / 100);
  } catch {
    return formatMoney(amountMinor, code);
  }
}

/** Without those that are missing or empty. */
export const joinTexts = (texts: (string | null | undefined)[], separator = ', ') =>
  texts.filter(Boolean).join(separator);

/** Only its first letter changes. */
export const capitalize = (text: string) => text.slice(0, 1).toUpperCase() + text.slice(1);

/** "round_robin" is "Round Robin". */
export const titleCase = (text: string) => text.split(/[ _]+/).filter(Boolean).map(capitalize).join(' ');

/** "1 player", "2 players". */
export const countText = (count: number, thing: string) => `${count} ${thing}${count === 1 ? '' : 's'}`;

/** What a record has of a text that was typed: null where there is nothing but blanks. */
export const textOrNull = (typed: string | null | undefined) => typed?.trim() || null;
