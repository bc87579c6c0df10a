import { createStore } from '@/core/store';
import { createQueue } from '@/platform/queue';

import { type AuthSession } from './authSession';
import { type createSessionStore } from './sessionStore';

export type SessionState = {
  session?: AuthSession;
  /** Counts the logins of this run of the app. A renewed token keeps the number. */
  login: number;
  /** Nobody knows yet whether someone is signed in. */
  isLoading: boolean;
};

/** In ms, the shortest and the longest time until a store that failed is tried again. */
const PATIENCE = { first: 2000, last: 300_000 };

const UNKNOWN = Symbol('what the store holds');

export type HeldSession = ReturnType<typeof createHeldSession>;

/**
 * Holds the newest session. The app is shown a session only when the store has it, so that what a user sees outlives the
 * end of the app; until then the newest one runs ahead of the one that is shown.
 */
export function createHeldSession(store: ReturnType<typeof createSessionStore>) {
  const inTurn = createQueue();
  const shown = createStore<SessionState>({ login: 0, isLoading: true });
  /** With the access tokens that its login has had. */
  let held = { session: undefined as AuthSession | undefined, login: 0, tokens: new Set<string>() };
  let logins = 0;
  /** Somebody has signed in or out since the app started, so the store's former session no longer counts. */
  let isTouched = false;
  let stored: AuthSession | undefined | typeof UNKNOWN = UNKNOWN;
  let patience = PATIENCE.first;
  let retry: ReturnType<typeof setTimeout> | undefined;

  const show = () => {
    const { session, login } = held;
    const former = shown.getState();
    if (session !== former.session || login !== former.login) shown.change({ session, login });
  };

  /** Brings the store in line with the newest session, then shows it. */
  const settle = (onRefused?: () => void) =>
    inTurn(async () => {
      clearTimeout(retry);
      retry = undefined;
      const { session } = held;
      if (session !== stored) {
        stored = UNKNOWN;
        await (session ? store.writeAuthSession(session) : store.clearAuthSession()).catch((failure) => {
          retry = setTimeout(() => void settle().catch(() => undefined), patience);
          patience = Math.min(patience * 2, PATIENCE.last);
          onRefused?.();
          throw failure;
        });
        stored = session;
        patience = PATIENCE.first;
      }
      if (session === held.session) show();
    });

  return {
    getState: shown.getState,
    subscribe: shown.subscribe,

    /** Perhaps not stored or shown yet. */
    newest: () => held.session,
    /** Which login is under way. */
    login: () => held.login,
    /** Whether the access token is or was one of this login. */
    isOwn: (accessToken: string) => held.tokens.has(accessToken),

    /** Reads the session that the last run of the app left. Answers how to take it up, if nobody has signed in since. */
    restore: async () => {
      const session = await store.readAuthSession((change) =>
        inTurn(async () => {
          if (!isTouched) await change();
        }),
      );
      return () => {
        if (isTouched) return undefined;
        isTouched = true;
        stored = session;
        if (session) held = { session, login: (logins += 1), tokens: new Set([session.accessToken]) };
        return session;
      };
    },
    endLoading: () => shown.change({ session: held.session, login: held.login, isLoading: false }),

    /** Another login begins. One that can't be stored hasn't begun. */
    begin: async (session: AuthSession) => {
      isTouched = true;
      const former = held;
      const begun = { session, login: (logins += 1), tokens: new Set([session.accessToken]) };
      held = begun;
      await settle(() => {
        if (held.login === begun.login) held = former;
      });
      return session;
    },

    /** The same login goes on with another session. */
    replace: async (session: AuthSession) => {
      held = { ...held, session };
      held.tokens.add(session.accessToken);
      await settle();
      return session;
    },

    /** Ends the login, or does nothing and answers false when the given access token isn't the newest. */
    end: async (accessToken?: string) => {
      if (accessToken !== undefined && held.session?.accessToken !== accessToken) return false;
      isTouched = true;
      held = { session: undefined, login: held.login, tokens: new Set() };
      await settle();
      return true;
    },

    /** Ends when it is certain whether the newest session stays: a login that can't be stored gives way again. */
    settled: () => inTurn(async () => undefined),

    /** Tries again at once what the store has refused. */
    settleNow: () => {
      if (retry) void settle().catch(() => undefined);
    },
  };
}
