import { randomUUID } from 'node:crypto';

import { type Account, type RegistrationRequest } from '@/core/api/records/account';
import { Refusal } from '@backend/refusal';
import { type State } from '@backend/state';

import { isPassword, sealPassword } from './passwords';

export type Login = Omit<Account, 'user_id'> & {
  id: string;
  sealed_password: string;
  /** An academy that was theirs has passed to another owner. */
  gave_up_academy: boolean;
};

export const accountOf = (login: Login): Account => ({
  user_id: login.id,
  full_name: login.full_name,
  email: login.email,
  email_verified: login.email_verified,
  phone: login.phone,
  profile_image_url: login.profile_image_url,
  primary_role: login.primary_role,
  coach_profile: login.coach_profile,
});

/** Takes the e-mail address in lower case, or the phone number with "+91". */
export function loginWith(state: State, identifier: string, password: string) {
  const login = state.logins.find(({ email, phone }) => email === identifier || phone === identifier);
  // Whoever guesses must not learn which half was right.
  if (!login || !isPassword(password, login.sealed_password)) {
    throw new Refusal(401, 'The email, mobile number or password is incorrect.');
  }
  return login;
}

export function register(state: State, { full_name, email, phone, password, primary_role }: RegistrationRequest) {
  if (state.logins.some((login) => login.email === email || login.phone === phone)) {
    throw new Refusal(409, 'An account with this email or phone already exists.');
  }
  state.logins.push({
    id: randomUUID(),
    full_name,
    email,
    email_verified: false,
    phone,
    profile_image_url: null,
    primary_role,
    coach_profile: null,
    sealed_password: sealPassword(password),
    gave_up_academy: false,
  });
}
