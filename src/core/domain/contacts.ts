/** Contacts in the one form in which they are sent: an address in lower case, a mobile number with "+91". */

export function normalizeEmail(text: string) {
  const address = text.trim().toLowerCase();
  return /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(address) ? address : undefined;
}

export function normalizeIndianMobile(text: string) {
  const digits = text.replaceAll(/\D/g, '');
  const number = /^(?:91(?=\d{10}$)|0(?=\d{10}$))?([6-9]\d{9})$/.exec(digits)?.[1];
  return number && `+91${number}`;
}

/** "+91 98765 43210", as everybody reads it, and on one line; a number from elsewhere stays as it is. */
export function formatPhone(phone: string): string;
export function formatPhone(phone: string | null | undefined): string | null | undefined;
export function formatPhone(phone: string | null | undefined) {
  return normalizeIndianMobile(phone ?? '')?.replace(/(.{5})(.{5})$/, '\u00A0$1\u00A0$2') ?? phone;
}

/** Six digits prove who reads what is sent to a contact. */
export const isVerificationCode = (text: string) => /^\d{6}$/.test(text.trim());

type ParsedContact = {
  payload?: { email: string; phone?: undefined } | { phone: string; email?: undefined };
  error: string;
};

export function parseEmailOrIndianMobile(text: string): ParsedContact {
  if (!text.trim()) return { error: 'Enter an email or Indian mobile number.' };
  if (text.includes('@')) {
    const email = normalizeEmail(text);
    return email ? { payload: { email }, error: '' } : { error: 'Enter a valid email address.' };
  }
  const phone = normalizeIndianMobile(text);
  return phone ? { payload: { phone }, error: '' } : { error: 'Enter a valid Indian mobile number.' };
}
