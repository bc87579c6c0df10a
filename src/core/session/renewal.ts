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

/** The access token to use from now on, or why it can't be had. Neither when the login has ended meanwhile. */
type Renewed = { accessToken?: string; failure?: unknown };

/** Keeps the access token of the login fresh. */
export function createRenewal({ held, farewells, authApi, edition, now }: RenewalWorld) {
  let underWay: { refreshToken: string; result: Promise<Renewed> } | undefined;

  const isGoodFor = (session: AuthSession, ms: number) => session.expiresAt - now() > ms;

  /** All who ask at the same time share one exchange. */
  const renew = async (accessToken?: string): Promise<Renewed> => {
    const session = held.newest();
    if (!session) return {};
    if (accessToken !== undefined && accessToken !== session.accessToken) return session;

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

  async function exchangeTokens(refreshToken: string): Promise<Renewed> {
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
        return renewed;
      }
      held.whenSettled(() => void farewells.add(tokens.refresh_token));
      if (session) await held.end();
      return {};
    } catch (failure) {
      // Only a refusal ends the login: a network that fails says nothing of it.
      const isRefused = failure instanceof ApiError && failure.status === 401;
      if (!isRefused) retry.later();
      else if (sameSession()) await held.end().catch(ignore);
      return { failure };
    }
  }

  const renewInTime = async () => {
    const session = held.newest();
    if (session && !isGoodFor(session, MARGIN)) await renew();
  };
  const retry = createRetry(() => void renewInTime());

  return {
    renew,
    /** Renews an access token that is about to run out. */
    renewInTime,
    /** Nothing can be asked for with it before it is renewed. */
    hasRunOut: (session: AuthSession) => !isGoodFor(session, 0),

    /** What a request goes out with. One that needs a new token waits for it, and fails where none can be had. */
    newestToken: (accessToken: string) => {
      const session = held.newest();
      // A request must never go out in the name of another login.
      if (!session || !held.isOwn(accessToken)) return accessToken;
      if (isGoodFor(session, 0)) return session.accessToken;
      return renew().then(({ accessToken: renewed = accessToken, failure }) => {
        if (failure) throw failure;
        return renewed;
      });
    },

    /** What to use in place of an access token that the backend has refused. */
    replaceRefused: async (refused: string, mayRefresh: boolean) => {
      const session = held.newest();
      if (!session || !held.isOwn(refused)) return undefined;
      // A token that ran out on its way says nothing of the login; one that is refused while it is fresh ends it.
      if (mayRefresh || session.accessToken !== refused || !isGoodFor(session, MARGIN)) {
        return (await renew(refused)).accessToken;
      }
      await held.end().catch(ignore);
      return undefined;
    },
  };
}
