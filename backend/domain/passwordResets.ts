import { randomBytes } from 'node:crypto';

import { Refusal } from '@backend/refusal';
import { type State } from '@backend/state';

import { sealPassword } from './passwords';
import { signOutEverywhere } from './tokens';

const HOUR = 3_600_000;

/** Whoever asks must not learn whether the address is known. */
export function requestPasswordReset(state: State, identifier: string) {
  const message = 'If this email address has an account, reset instructions are on their way.';
  const login = state.logins.find(({ email }) => email === identifier);
  if (!login) return { message };
  const token = randomBytes(24).toString('base64url');
  state.passwordResets.push({ token, login_id: login.id, expires_at: state.clock.now() + HOUR });
  // There is no mail here to carry it.
  return { message, dev_reset_token: token };
}

export const findPasswordReset = (state: State, token: string) =>
  state.passwordResets.find((reset) => reset.token === token && reset.expires_at > state.clock.now());

/** Whoever had the old password, or a phone that knew it, is out. */
export function confirmPasswordReset(state: State, token: string, password: string) {
  const reset = findPasswordReset(state, token);
  const login = reset && state.logins.find(({ id }) => id === reset.login_id);
  if (!login) throw new Refusal(400, 'This reset link is invalid, expired, or has already been used.');
  if (password.length < 8) throw new Refusal(400, 'Password must be at least 8 characters.');
  login.sealed_password = sealPassword(password);
  state.passwordResets = state.passwordResets.filter(({ login_id }) => login_id !== login.id);
  signOutEverywhere(state, login);
}
