import { type authApi } from '@/core/api/authApi';
import { ApiError } from '@/core/api/client';
import { type AppVariant } from '@/core/buildConfig';
import { parseJson } from '@/core/parseJson';
import { createQueue } from '@/platform/queue';

import { type HeldSession } from './heldSession';
import { createRetry } from './retry';
import { type TextStore } from './sessionStore';

export type FarewellsWorld = {
  held: HeldSession;
  texts: TextStore;
  edition: AppVariant;
  authApi: Pick<typeof authApi, 'logout'>;
};

const ignore = () => undefined;

export type Farewells = ReturnType<typeof createFarewells>;

/**
 * Logs out at the backend what has ended on this phone, however long that takes: without a connection, or when the app
 * ends first, it is made good later. With the login goes all that it has registered, as for notifications.
 */
export function createFarewells({ held, texts, edition, authApi }: FarewellsWorld) {
  const key = `kevrando.${edition}.auth.ended-logins`;
  const [storing, sending] = [createQueue(), createQueue()];
  /** By their refresh tokens. */
  const ended = new Set<string>();
  let former: Promise<void> | undefined;

  const load = () =>
    (former ??= texts.readText(key).then((text) => {
      const stored = parseJson(text);
      if (Array.isArray(stored)) for (const token of stored) ended.add(String(token));
    }, ignore));

  const store = () =>
    storing(async () => {
      await load();
      await (ended.size > 0 ? texts.writeText(key, JSON.stringify([...ended])) : texts.deleteText(key));
    }).catch(ignore);

  const send = () =>
    sending(async () => {
      for (const refreshToken of ended) {
        await authApi.logout(refreshToken).catch((failure) => {
          if (isPassing(failure)) throw failure;
        });
        // Until then a restart would bring the login back.
        held.whenSettled(() => {
          ended.delete(refreshToken);
          void store();
        });
      }
      retry.end();
    }).catch(() => retry.later());
  const retry = createRetry(() => void send());

  return {
    /** Ends when this outlives the end of the app. */
    add: async (...refreshTokens: string[]) => {
      for (const refreshToken of refreshTokens) ended.add(refreshToken);
      await store();
      void send();
    },
    /** Reads what the last run of the app has left, and goes on with it. */
    resume: async () => {
      await load();
      if (ended.size > 0) void send();
    },
    /** The store may still hold a login that its user has ended. */
    includes: (refreshToken = '') => ended.has(refreshToken),
    sendNow: retry.now,
  };
}

/** The backend is out of reach, or has trouble of its own. */
const isPassing = (failure: unknown) => !(failure instanceof ApiError) || failure.status === 0 || failure.status >= 500;
