import { createContext, type ReactNode, use, useSyncExternalStore } from 'react';

import { appSession } from './appSession';
import { type SessionState } from './session';

type Auth = SessionState & Pick<typeof appSession, 'signIn' | 'signOut'> & { isAuthenticated: boolean };

const AuthContext = createContext<Auth | undefined>(undefined);

export function AuthProvider({ children }: { children: ReactNode }) {
  const state = useSyncExternalStore(appSession.subscribe, appSession.getState, appSession.getState);
  const { signIn, signOut } = appSession;
  return (
    <AuthContext value={{ ...state, isAuthenticated: Boolean(state.session), signIn, signOut }}>{children}</AuthContext>
  );
}

/** Who is signed in, and the operations that change it. */
export function useAuth() {
  const auth = use(AuthContext);
  if (!auth) throw new Error('useAuth must be used within AuthProvider.');
  return auth;
}
