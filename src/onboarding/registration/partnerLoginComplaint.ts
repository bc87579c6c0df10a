import { normalizeEmail, normalizeIndianMobile } from '@/core/domain/contacts';
import { CONSENT_MISSING, newPasswordComplaint } from '@/core/domain/newPassword';

type PartnerLogin = {
  fullName: string;
  email: string;
  phone: string;
  password: string;
  confirmation: string;
  hasConsented: boolean;
};

const complaints = {
  coach: {
    incomplete: 'Enter your name, email address, and Indian mobile number.',
    email: 'Enter a valid email address.',
  },
  academy_owner: {
    incomplete: 'Enter owner name, academy email, and academy mobile number.',
    email: 'Enter a valid academy email address.',
  },
};

/** The first complaint about the login with which a coach or an owner begins. */
export function partnerLoginComplaint(
  role: keyof typeof complaints,
  { fullName, email, phone, password, confirmation, hasConsented }: PartnerLogin,
) {
  if (![fullName, email, phone].every((text) => text.trim())) return complaints[role].incomplete;
  if (!normalizeEmail(email)) return complaints[role].email;
  if (!normalizeIndianMobile(phone)) return 'Enter a valid Indian mobile number.';
  return newPasswordComplaint(password, confirmation) ?? (hasConsented ? undefined : CONSENT_MISSING);
}
