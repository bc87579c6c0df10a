import { type LegalConsent } from '@/core/api/records/account';
import { PRIVACY_NOTICE_VERSION, TERMS_VERSION } from '@/core/legal';

export const CONSENT_MISSING = 'Accept the Terms & Conditions and acknowledge the Privacy Notice to continue.';

/** What whoever makes a login has agreed to by then. */
export const legalConsent: LegalConsent = {
  terms_accepted: true,
  terms_version: TERMS_VERSION,
  privacy_notice_version: PRIVACY_NOTICE_VERSION,
};

export function newPasswordComplaint(password: string, confirmation: string) {
  if (password.length < 8) return 'Password must be at least 8 characters.';
  return password === confirmation ? undefined : 'Password and confirm password must match.';
}
