import { normalizeEmail, normalizeIndianMobile } from '@/core/domain/contacts';
import { CONSENT_MISSING } from '@/core/domain/newPassword';
import { type PlayerDetails } from '@/core/domain/playerDetails';

import { validateDateOfBirth } from './dateOfBirth';

export type PlayerRegistration = PlayerDetails & {
  email: string;
  phone: string;
  password: string;
  confirmation: string;
  hasConsented: boolean;
};

/** The details of a login that is there already are as they are. */
export function playerRegistrationComplaint(form: PlayerRegistration, isNewLogin: boolean) {
  if (isNewLogin) return loginComplaint(form) ?? birthComplaint(form);
  return form.gender && form.dateOfBirth.trim()
    ? birthComplaint(form)
    : 'Select your gender and enter your date of birth.';
}

function loginComplaint({
  fullName,
  email,
  phone,
  gender,
  dateOfBirth,
  password,
  confirmation,
  hasConsented,
}: PlayerRegistration) {
  const isComplete = [fullName, email, phone, dateOfBirth].every((text) => text.trim()) && gender;
  if (!isComplete || password.length < 8) {
    return 'Enter your name, email, mobile number, gender, date of birth, and an 8 character password.';
  }
  if (password !== confirmation) return 'Password and confirm password must match.';
  if (!hasConsented) return CONSENT_MISSING;
  if (!normalizeEmail(email)) return 'Enter a valid email address.';
  return normalizeIndianMobile(phone) ? undefined : 'Enter a valid Indian mobile number.';
}

function birthComplaint({ dateOfBirth }: PlayerRegistration) {
  const { age = 0, isValid, message } = validateDateOfBirth(dateOfBirth);
  if (!isValid) return message;
  return age < 18
    ? 'Independent player accounts are available only to players aged 18 or older. Ask a parent or guardian to create an account and add you as a linked minor.'
    : undefined;
}
