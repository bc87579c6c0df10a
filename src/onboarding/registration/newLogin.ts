import { type RegistrationRequest } from '@/core/api/records/account';
import { normalizeEmail, normalizeIndianMobile } from '@/core/domain/contacts';
import { legalConsent } from '@/core/domain/newPassword';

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
  ...legalConsent,
});
