import { randomBytes, randomUUID } from 'node:crypto';

import { type AuthTokens } from '@/core/api/records/account';
import { type Login, type TokenPair } from '@backend/records/logins';
import { Refusal } from '@backend/refusal';
import { type State } from '@backend/state';

import { isFormerOwner } from './staff';

/** Who asks, and through which sign-in. */
export type Caller = { login: Login; signInId: string };

export function callerOf(state: State, accessToken?: string): Caller | undefined {
  const pair = state.tokens.find(({ access_token }) => access_token === accessToken);
  const login = pair && state.logins.find(({ id }) => id === pair.login_id);
  if (!login || pair.access_expires_at <= state.clock.now()) return undefined;
  return { login, signInId: pair.sign_in_id };
}

/** Begins another sign-in, or gives one that there is new tokens. */
export const signIn = (state: State, login: Login, sign_in_id: string = randomUUID()) =>
  tokensOf(state, login, issue(state, { login_id: login.id, sign_in_id }));

/**
 * A refresh token is good until its successor has been used: the answer that brought the successor may have been lost,
 * or the phone may have ended the app before it was stored.
 */
export function renew(state: State, refreshToken: string) {
  const pair = pairWith(state, refreshToken);
  const login = pair && state.logins.find(({ id }) => id === pair.login_id);
  if (!login || pair.is_revoked || pairWith(state, pair.renewed_as)?.renewed_as) {
    throw new Refusal(401, 'Your session has ended. Sign in again.');
  }
  const successor = issue(state, pair, pair.renewed_as);
  pair.renewed_as = successor.refresh_token;
  return tokensOf(state, login, successor);
}

export const signOut = (state: State, refreshToken: string) =>
  endSignIn(state, pairWith(state, refreshToken)?.sign_in_id);

/** Ends what began with it. The access token stays good until it runs out. */
function endSignIn(state: State, signInId?: string) {
  for (const pair of state.tokens) if (pair.sign_in_id === signInId) pair.is_revoked = true;
  state.devices = state.devices.filter(({ sign_in_id }) => sign_in_id !== signInId);
}

/** Ends all that anybody has begun with this login, at once. */
export function signOutEverywhere(state: State, login: Login) {
  state.tokens = state.tokens.filter(({ login_id }) => login_id !== login.id);
  state.devices = state.devices.filter(({ login_id }) => login_id !== login.id);
}

export const hasSignedOut = (state: State, signInId: string) =>
  state.tokens.some(({ sign_in_id, is_revoked }) => sign_in_id === signInId && is_revoked);

const pairWith = (state: State, refreshToken?: string) =>
  state.tokens.find(({ refresh_token }) => refresh_token === refreshToken);

const secret = () => randomBytes(32).toString('base64url');

function issue(
  state: State,
  { login_id, sign_in_id }: Pick<TokenPair, 'login_id' | 'sign_in_id'>,
  refresh_token = secret(),
) {
  const pair: TokenPair = {
    login_id,
    sign_in_id,
    access_token: secret(),
    access_expires_at: state.clock.now() + state.accessTokenSeconds * 1000,
    refresh_token,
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
