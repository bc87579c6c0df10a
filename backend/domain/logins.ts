import { randomUUID } from 'node:crypto';

import { type Account, type RegistrationRequest } from '@/core/api/records/account';
import { type Login } from '@backend/records/logins';
import { Refusal } from '@backend/refusal';
import { type State } from '@backend/state';

import { isPassword, sealPassword } from './passwords';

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

/** Whoever signs in with this e-mail address in lower case, or this phone number with "+91". */
export const loginOf = (state: State, contact: string) =>
  state.logins.find(({ email, phone }) => email === contact || phone === contact);

/** For whoever is invited: the address alone finds their account. A number that leads elsewhere is somebody else's. */
export function isNumberOfAnother(state: State, email: string, phone: string) {
  const owner = loginOf(state, phone);
  return owner !== undefined && owner !== loginOf(state, email);
}

export function loginWith(state: State, identifier: string, password: string) {
  const login = loginOf(state, identifier);
  // Whoever guesses must not learn which half was right.
  if (!login || !isPassword(password, login.sealed_password)) {
    throw new Refusal(401, 'The email, mobile number or password is incorrect.');
  }
  return login;
}

type Registration = Pick<RegistrationRequest, 'full_name' | 'email' | 'phone' | 'password'> &
  Pick<Login, 'primary_role'>;

export function register(state: State, { full_name, email, phone, password, primary_role }: Registration) {
  if (loginOf(state, email) ?? loginOf(state, phone)) {
    throw new Refusal(409, 'An account with this email or phone already exists.');
  }
  return createLogin(state, { full_name, email, phone, primary_role, email_verified: false }, password);
}

type NewLogin = Pick<Login, 'full_name' | 'email' | 'email_verified' | 'phone' | 'primary_role'>;

export function createLogin(state: State, details: NewLogin, password: string) {
  const login: Login = {
    ...details,
    id: randomUUID(),
    profile_image_url: null,
    coach_profile: null,
    sealed_password: sealPassword(password),
    gave_up_academy: false,
  };
  state.logins.push(login);
  return login;
}

/** Only these may use the player edition. */
export const isPlayerLogin = ({ primary_role }: Login) => primary_role === 'player' || primary_role === 'guardian';

/** Enough for who knows the address to recognise it. */
export const maskEmail = (email: string) => email.replace(/^(.).*@/, '$1•••@');

export const maskPhone = (phone: string) => phone.replace(/^(\+91)\d{6}/, '$1 ••••••');
