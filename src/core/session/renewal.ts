import { type authApi } from '@/core/api/authApi';
import { ApiError } from '@/core/api/client';
import { type AppVariant } from '@/core/buildConfig';

import { type AuthSession } from './authSession';
import { tokenFields } from './buildSession';
import { type HeldSession } from './heldSession';
import { getSessionCompatibilityError } from './roles';

export type RenewalWorld = {
  held: HeldSession;
  authApi: Pick<typeof authApi, 'refresh' | 'logout'>;
  edition: AppVariant;
  now: () => number;
};

/** In ms, how long before its end an access token is renewed. */
export const MARGIN = 60_000;
/** In ms, the shortest and the longest time until a renewal that got no answer is tried again. */
const PATIENCE = { first: 10_000, last: 300_000 };

const ignore = () => undefined;

/** Keeps the access token of the login fresh. */
export function createRenewal({ held, authApi, edition, now }: RenewalWorld) {
  let underWay: { refreshToken: string; result: Promise<string | undefined> } | undefined;
  let patience = PATIENCE.first;
  let retry: ReturnType<typeof setTimeout> | undefined;

  const isRunningOut = (session: AuthSession) => session.expiresAt - now() <= MARGIN;

  /** Answers the access token to use from now on. All who ask at the same time share one exchange. */
  const renew = async (accessToken?: string) => {
    const session = held.newest();
    if (!session) return undefined;
    if (accessToken !== undefined && accessToken !== session.accessToken) return session.accessToken;

    const { refreshToken } = session;
    if (underWay?.refreshToken !== refreshToken) {
      const exchange = { refreshToken, result: exchangeTokens(refreshToken) };
      underWay = exchange;
      void exchange.result.finally(() => {
        if (underWay === exchange) underWay = undefined;
      });
    }
    return underWay.result;
  };

  async function exchangeTokens(refreshToken: string) {
    /** The session, as long as nobody has ended or replaced it. */
    const sameSession = () => {
      const session = held.newest();
      return session?.refreshToken === refreshToken ? session : undefined;
    };

    try {
      const tokens = await authApi.refresh(refreshToken);
      patience = PATIENCE.first;
      await held.settled();
      const session = sameSession();
      const renewed = session && { ...session, ...tokenFields(tokens, now()) };
      if (renewed && !getSessionCompatibilityError(renewed, edition)) {
        // The new tokens are good, also while the store can't take them.
        await held.replace(renewed).catch(ignore);
        return renewed.accessToken;
      }
      void authApi.logout(tokens.refresh_token).catch(ignore);
      if (session) await held.end(session.accessToken);
    } catch (failure) {
      // Only a refusal ends the login: a network that fails says nothing of it.
      const isRefused = failure instanceof ApiError && failure.status === 401;
      if (isRefused) await held.end(sameSession()?.accessToken ?? '').catch(ignore);
      else tryAgain(refreshToken);
    }
    return undefined;
  }

  /** The answer may have been lost on its way, and the backend may repeat it only for a while. */
  function tryAgain(refreshToken: string) {
    clearTimeout(retry);
    retry = setTimeout(() => {
      const session = held.newest();
      if (session?.refreshToken === refreshToken) void renew(session.accessToken);
    }, patience);
    patience = Math.min(patience * 2, PATIENCE.last);
  }

  return {
    renew,

    /** Renews an access token that is about to run out. */
    renewInTime: async () => {
      const session = held.newest();
      if (session && isRunningOut(session)) await renew();
    },

    /** What to use in place of an access token that the backend has refused. */
    replaceRefused: async (refused: string, mayRefresh: boolean) => {
      const session = held.newest();
      // A request must never go out again in the name of another login.
      if (!session || !held.isOwn(refused)) return undefined;
      // A token that ran out on its way says nothing of the login; one that is refused while it is fresh ends it.
      if (mayRefresh || session.accessToken !== refused || isRunningOut(session)) return renew(refused);
      await held.end(refused);
      return undefined;
    },
  };
}
