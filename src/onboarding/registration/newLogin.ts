import { type RegistrationRequest } from '@/core/api/records/account';
import { normalizeEmail, normalizeIndianMobile } from '@/core/domain/contacts';
import { PRIVACY_NOTICE_VERSION, TERMS_VERSION } from '@/core/legal';

export const CONSENT_MISSING = 'Accept the Terms & Conditions and acknowledge the Privacy Notice to continue.';

type Typed = { fullName: string; email: string; phone: string; password: string };

/** What a form sends once its checks have passed, the consent among them. */
export const newLogin = (
  { fullName, email, phone, password }: Typed,
  primary_role: RegistrationRequest['primary_role'],
): RegistrationRequest => ({
  full_name: fullName.trim(),
  email: normalizeEmail(email) ?? '',
  phone: normalizeIndianMobile(phone) ?? '',
  password,
  primary_role,
  terms_accepted: true,
  terms_version: TERMS_VERSION,
  privacy_notice_version: PRIVACY_NOTICE_VERSION,
});
