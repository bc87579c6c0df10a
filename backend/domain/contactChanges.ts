import { type Login } from '@backend/records/logins';
import { Refusal } from '@backend/refusal';
import { type State } from '@backend/state';

import { checkCode, createCode } from './codes';
import { accountOf, loginOf, maskEmail } from './logins';
import { checkCurrentPassword } from './passwords';

const checkIsFree = (state: State, login: Login, contact: string) => {
  if ((loginOf(state, contact) ?? login) !== login) {
    throw new Refusal(409, 'Another account uses this contact already.');
  }
};

/** The address that the login has already is sent to be verified. */
export function requestEmailChange(state: State, login: Login, email: string, password: string) {
  checkCurrentPassword(login, password);
  checkIsFree(state, login, email);
  const change = { id: state.newId(), login_id: login.id, email, code: createCode(state) };
  state.contactChanges = [...state.contactChanges.filter(({ login_id }) => login_id !== login.id), change];
  // There is no mail here to carry it.
  return {
    request_id: change.id,
    masked_destination: maskEmail(email),
    dev_verification_code: change.code.digits,
  };
}

export function confirmEmailChange(state: State, login: Login, requestId: string, digits: string) {
  const change = state.contactChanges.find(({ id, login_id }) => id === requestId && login_id === login.id);
  checkCode(state, change?.code, digits);
  checkIsFree(state, login, change!.email);
  Object.assign(login, { email: change!.email, email_verified: true });
  // What was sent to the address before opens nothing any more.
  state.passwordResets = state.passwordResets.filter(({ login_id }) => login_id !== login.id);
  return accountOf(login);
}

export function changePhone(state: State, login: Login, phone: string, password: string) {
  checkCurrentPassword(login, password);
  checkIsFree(state, login, phone);
  login.phone = phone;
  return accountOf(login);
}
