import { randomBytes, randomUUID } from 'node:crypto';

import { type AuthTokens } from '@/core/api/records/account';
import { Refusal } from '@backend/refusal';
import { type State } from '@backend/state';

import { type Login } from './logins';
import { isFormerOwner } from './staff';

export type TokenPair = {
  login_id: string;
  /** Renewed pairs keep it, so that a logout ends all that one sign-in began. */
  sign_in_id: string;
  access_token: string;
  access_expires_at: number;
  refresh_token: string;
  renewed?: { at: number; as: TokenPair };
  is_revoked: boolean;
};

/** Who asks, and through which sign-in. */
export type Caller = { login: Login; signInId: string };

/** How long a renewed refresh token gives the same successors again: the first answer may have been lost. */
const GRACE = 60_000;

export function callerOf(state: State, accessToken?: string): Caller | undefined {
  const pair = state.tokens.find(({ access_token }) => access_token === accessToken);
  const login = pair && state.logins.find(({ id }) => id === pair.login_id);
  if (!login || pair.access_expires_at <= state.clock.now()) return undefined;
  return { login, signInId: pair.sign_in_id };
}

export const signIn = (state: State, login: Login) => tokensOf(state, login, issue(state, login.id, randomUUID()));

export function renew(state: State, refreshToken: string) {
  const now = state.clock.now();
  const pair = state.tokens.find(({ refresh_token }) => refresh_token === refreshToken);
  const login = pair && state.logins.find(({ id }) => id === pair.login_id);
  if (!login || pair.is_revoked || (pair.renewed && now - pair.renewed.at > GRACE)) {
    throw new Refusal(401, 'Your session has ended. Sign in again.');
  }
  pair.renewed ??= { at: now, as: issue(state, pair.login_id, pair.sign_in_id) };
  return tokensOf(state, login, pair.renewed.as);
}

/** The access token stays good until it runs out. */
export function signOut(state: State, refreshToken: string) {
  const signInId = state.tokens.find(({ refresh_token }) => refresh_token === refreshToken)?.sign_in_id;
  for (const pair of state.tokens) if (pair.sign_in_id === signInId) pair.is_revoked = true;
  state.devices = state.devices.filter(({ sign_in_id }) => sign_in_id !== signInId);
}

function issue(state: State, loginId: string, signInId: string) {
  const pair: TokenPair = {
    login_id: loginId,
    sign_in_id: signInId,
    access_token: randomBytes(32).toString('base64url'),
    access_expires_at: state.clock.now() + state.accessTokenSeconds * 1000,
    refresh_token: randomBytes(32).toString('base64url'),
    is_revoked: false,
  };
  state.tokens.push(pair);
  return pair;
}

const tokensOf = (state: State, login: Login, pair: TokenPair): AuthTokens => ({
  access_token: pair.access_token,
  refresh_token: pair.refresh_token,
  expires_in: Math.max(0, Math.round((pair.access_expires_at - state.clock.now()) / 1000)),
  primary_role: login.primary_role,
  former_academy_owner: isFormerOwner(state, login),
});
