import { createStore } from '@/core/store';
import { createQueue } from '@/platform/queue';

import { type AuthSession } from './authSession';
import { createRetry } from './retry';
import { type createSessionStore } from './sessionStore';

export type SessionState = {
  session?: AuthSession;
  /** Counts the logins of this run of the app. A renewed token keeps the number. */
  login: number;
  /** Nobody knows yet whether someone is signed in. */
  isLoading: boolean;
};

/** What the store holds: it has refused a change, or has not been read so far, and then nothing may touch it. */
const UNKNOWN = Symbol('unknown');
const UNREAD = Symbol('unread');

const ignore = () => undefined;

export type HeldSession = ReturnType<typeof createHeldSession>;

/**
 * Holds the session. A new login is stored first and taken up afterwards, so that one which can't be stored never
 * begins. What else becomes of a session holds at once, and the store is brought in line as soon as it can be.
 */
export function createHeldSession(store: ReturnType<typeof createSessionStore>) {
  const inTurn = createQueue();
  const shown = createStore<SessionState>({ login: 0, isLoading: true });
  let held = {
    session: undefined as AuthSession | undefined,
    login: 0,
    /** The access tokens that this login has had. */
    tokens: new Set<string>(),
    /** The last one that the store is known to have held. */
    storedRefreshToken: '',
  };
  let wishes = 0;
  let stored: AuthSession | undefined | typeof UNKNOWN | typeof UNREAD = UNREAD;
  const waiting: (() => void)[] = [];

  const show = () => {
    const { isLoading } = shown.getState();
    if (!isLoading) shown.change({ session: held.session, login: held.login });
  };

  const put = async (session?: AuthSession) => {
    stored = UNKNOWN;
    await (session ? store.writeAuthSession(session) : store.clearAuthSession());
    stored = session;
  };

  const begin = (session: AuthSession) => {
    const { accessToken, refreshToken } = session;
    held = { session, login: held.login + 1, tokens: new Set([accessToken]), storedRefreshToken: refreshToken };
    show();
  };

  /** Brings the store in line with what is held. */
  const settle = () =>
    inTurn(async () => {
      if (stored === UNREAD) return;
      const { session, login } = held;
      if (session !== stored) await put(session);
      if (session && login === held.login) held.storedRefreshToken = session.refreshToken;
      retry.end();
      if (session === held.session) for (const run of waiting.splice(0)) run();
    }).catch((failure) => {
      retry.later();
      throw failure;
    });
  const retry = createRetry(() => void settle().catch(ignore));

  return {
    getState: shown.getState,
    subscribe: shown.subscribe,

    /** Also while the app is loading, and shows none yet. */
    newest: () => held.session,
    /** Whether the access token is or was one of the login that is under way. */
    isOwn: (accessToken: string) => held.tokens.has(accessToken),
    /** For a renewal: the backend takes it until a newer one has been used, and after a restart no other may be there. */
    storedRefreshToken: () => held.storedRefreshToken,

    /** Somebody asks for another login, or for none. Answers whether that is still the last wish. */
    wish: () => {
      const wish = (wishes += 1);
      return () => wish === wishes;
    },

    /** Reads the session that the last run of the app left. Answers how to take it up, if nobody has asked for another. */
    restore: async () => {
      // The app's root can be built anew, as for an address in a browser. The login goes on.
      if (stored !== UNREAD) return ignore;
      const session = await store.readAuthSession((change) =>
        inTurn(async () => {
          if (wishes === 0) await change();
        }),
      );
      return () => {
        if (wishes > 0) return;
        stored = session;
        if (session) begin(session);
      };
    },
    endLoading: () => shown.change({ session: held.session, login: held.login, isLoading: false }),

    /** Another login begins, if it is still wanted once it is stored. Answers the session whose place it takes. */
    begin: (session: AuthSession, isWanted: () => boolean) =>
      inTurn(async () => {
        if (isWanted()) await put(session);
        if (!isWanted()) throw new Error('Nobody wants this login any more.');
        const former = held.session;
        begin(session);
        return former;
      }),

    /** The login with this access token goes on with another session. What comes for one that has ended is dropped. */
    update: async (accessToken: string, change: (session: AuthSession) => AuthSession) => {
      if (!held.session || !held.tokens.has(accessToken)) return;
      const session = change(held.session);
      if (session === held.session) return;
      held = { ...held, session };
      held.tokens.add(session.accessToken);
      show();
      await settle().catch(ignore);
    },

    /** Ends the login, which the store forgets after what is `noted`; fails when it can't do so for now. */
    end: async (noted?: Promise<void>) => {
      held = { session: undefined, login: held.login, tokens: new Set(), storedRefreshToken: '' };
      if (stored === UNREAD) stored = UNKNOWN;
      show();
      if (noted) void inTurn(() => noted);
      await settle();
    },

    /** Runs when the store is sure to hold nothing but the newest session. */
    whenSettled: (run: () => void) => {
      waiting.push(run);
      void settle().catch(ignore);
    },
    /** Tries again at once what the store has refused. */
    settleNow: retry.now,
  };
}
