const RUPEES = 'INR';

/** An amount of a record that names no currency is in rupees. */
type Currency = string | null | undefined;

/** "needed" writes the paise of an amount that has any: of what is about to be paid, nothing is rounded. */
type Decimals = 'none' | 'needed' | 'always';

/** Both ends, for Android's engine takes the two decimals of a currency as the least, and refuses a lower maximum. */
function fractionDigits(amountMinor: number, decimals: Decimals) {
  const digits = decimals === 'always' || (decimals === 'needed' && amountMinor % 100 !== 0) ? 2 : 0;
  return { minimumFractionDigits: digits, maximumFractionDigits: digits };
}

/** "INR 1,50,000": rupees in Indian grouping; other currencies with up to two decimals. */
export function formatMoney(amountMinor: number, currency: Currency, decimals: Decimals = 'none') {
  const code = currency || RUPEES;
  const [locale, digits] =
    code === RUPEES ? ['en-IN', fractionDigits(amountMinor, decimals)] : [undefined, { maximumFractionDigits: 2 }];
  return `${code} ${new Intl.NumberFormat(locale, digits).format(amountMinor / 100)}`;
}

/** "₹1,50,000": with the currency's own sign, or as `formatMoney` has it where the code is no currency's. */
export function formatPrice(amountMinor: number, currency: Currency, decimals: Decimals = 'none') {
  const code = currency || RUPEES;
  const style = { style: 'currency', currency: code, ...fractionDigits(amountMinor, decimals) } as const;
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

/** "round_robin" is "Round Robin", and what a record lacks is nothing. */
export const titleCase = (text: string | null | undefined) =>
  (text ?? '').split(/[ _]+/).filter(Boolean).map(capitalize).join(' ');

/** "1 player", "2 players". */
export const countText = (count: number, thing: string) => `${count} ${thing}${count === 1 ? '' : 's'}`;

/** What a record has of a text that was typed: null where there is nothing but blanks. */
export const textOrNull = (typed: string | null | undefined) => typed?.trim() || null;
