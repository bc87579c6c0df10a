import { type authApi } from '@/core/api/authApi';
import { ApiError } from '@/core/api/client';
import { type AppVariant } from '@/core/buildConfig';

import { type AuthSession } from './authSession';
import { tokenFields } from './buildSession';
import { type Farewells } from './farewells';
import { type HeldSession } from './heldSession';
import { createRetry } from './retry';
import { getSessionCompatibilityError } from './roles';

export type RenewalWorld = {
  held: HeldSession;
  farewells: Farewells;
  authApi: Pick<typeof authApi, 'refresh'>;
  edition: AppVariant;
  now: () => number;
};

/** In ms, how long before its end an access token is renewed. */
export const MARGIN = 60_000;

const ignore = () => undefined;

/** Keeps the access token of the login fresh. */
export function createRenewal({ held, farewells, authApi, edition, now }: RenewalWorld) {
  let underWay: { refreshToken: string; result: Promise<string | undefined> } | undefined;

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
      const tokens = await authApi.refresh(held.storedRefreshToken());
      retry.end();
      const session = sameSession();
      const renewed = { ...session, ...tokenFields(tokens, now()) };
      if (session && !getSessionCompatibilityError(renewed, edition)) {
        void held.update(session.accessToken, (newest) => ({ ...newest, ...tokenFields(tokens, now()) }));
        return renewed.accessToken;
      }
      held.whenSettled(() => void farewells.add(tokens.refresh_token));
      if (session) await held.end();
    } catch (failure) {
      // Only a refusal ends the login: a network that fails says nothing of it.
      const isRefused = failure instanceof ApiError && failure.status === 401;
      if (!isRefused) retry.later();
      else if (sameSession()) await held.end().catch(ignore);
    }
    return undefined;
  }

  const renewInTime = async () => {
    const session = held.newest();
    if (session && isRunningOut(session)) await renew();
  };
  const retry = createRetry(() => void renewInTime());

  return {
    renew,
    /** Renews an access token that is about to run out. */
    renewInTime,

    /** What to use in place of an access token that the backend has refused. */
    replaceRefused: async (refused: string, mayRefresh: boolean) => {
      const session = held.newest();
      // A request must never go out again in the name of another login.
      if (!session || !held.isOwn(refused)) return undefined;
      // A token that ran out on its way says nothing of the login; one that is refused while it is fresh ends it.
      if (mayRefresh || session.accessToken !== refused || isRunningOut(session)) return renew(refused);
      await held.end().catch(ignore);
      return undefined;
    },
  };
}
