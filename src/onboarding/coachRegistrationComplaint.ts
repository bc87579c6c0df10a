/*
 * Checks what a coach has entered and gives the first message that applies, or undefined when the
 * registration can go ahead.
 */
import { normalizeEmail, normalizeIndianMobile } from '@/core/domain/contacts';

import { CONSENT_MISSING } from './newLogin';

type CoachRegistration = { fullName: string; email: string; phone: string; password: string; confirmation: string };

export function coachRegistrationComplaint(
  { fullName, email, phone, password, confirmation }: CoachRegistration,
  hasConsented: boolean,
) {
  // Blank fields come first, so an empty email gets this message and not the one about a valid
  // address.
  if (![fullName, email, phone].every((text) => text.trim())) {
    return 'Enter your name, email address, and Indian mobile number.';
  }
  if (!normalizeEmail(email)) return 'Enter a valid email address.';
  if (!normalizeIndianMobile(phone)) return 'Enter a valid Indian mobile number.';
  // Counts spaces too, as nothing is trimmed: seven characters are refused, eight pass.
  if (password.length < 8) return 'Password must be at least 8 characters.';
  if (password !== confirmation) return 'Password and confirm password must match.';
  return hasConsented ? undefined : CONSENT_MISSING;
}
