import { type authApi } from '@/core/api/authApi';
import { ApiError } from '@/core/api/client';
import { type AppVariant } from '@/core/buildConfig';

import { type AuthSession } from './authSession';
import { buildSession, type SessionSources } from './buildSession';
import { getSessionCompatibilityError } from './roles';

export type SessionState = {
  session?: AuthSession;
  /** Counts the logins of this run of the app. A renewed token keeps the number. */
  login: number;
  /** Nobody knows yet whether someone is signed in. */
  isLoading: boolean;
};

type SessionWorld = SessionSources & {
  authApi: Pick<typeof authApi, 'login' | 'logout'>;
  edition: AppVariant;
};

const ignore = () => undefined;

/** Owns who is signed in, and tells its listeners before an operation ends. */
export function createSession({ authApi, edition, ...sources }: SessionWorld) {
  let state: SessionState = { login: 0, isLoading: false };
  const listeners = new Set<() => void>();

  const publish = (change: Partial<SessionState>) => {
    state = { ...state, ...change };
    for (const listener of listeners) listener();
  };

  return {
    getState: () => state,

    subscribe: (listener: () => void) => {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },

    signIn: async (identifier: string, password: string) => {
      const session = await buildSession(await authApi.login(identifier.trim(), password), sources);
      const refusal = getSessionCompatibilityError(session, edition);
      if (refusal) {
        await authApi.logout(session.refreshToken).catch(ignore);
        throw new ApiError(refusal, 403, 'incompatible_app_role');
      }
      publish({ session, login: state.login + 1 });
      return session;
    },

    /** Ends as soon as this device is signed out: a backend out of reach must not hold anyone back. */
    signOut: async () => {
      const { session } = state;
      publish({ session: undefined });
      if (session) void authApi.logout(session.refreshToken).catch(ignore);
    },
  };
}
