/*
 * Hands the app's one session to the component tree: the provider subscribes to it, starts it on
 * mounting, and passes its state and operations down through a context that the hook reads.
 */
import { createContext, type ReactNode, use, useEffect, useSyncExternalStore } from 'react';

import { appSession } from './appSession';
import { type SessionState } from './heldSession';

type Auth = SessionState & typeof appSession.operations & { isAuthenticated: boolean };

const AuthContext = createContext<Auth | undefined>(undefined);

export function AuthProvider({ children }: { children: ReactNode }) {
  const state = useSyncExternalStore(appSession.subscribe, appSession.getState, appSession.getState);
  useEffect(() => appSession.start(), []);
  return (
    <AuthContext value={{ ...state, isAuthenticated: Boolean(state.session), ...appSession.operations }}>
      {children}
    </AuthContext>
  );
}

/** Who is signed in, and the operations that change it. */
export function useAuth() {
  const auth = use(AuthContext);
  // The context defaults to undefined, so a component outside the provider fails here at once.
  if (!auth) throw new Error('useAuth must be used within AuthProvider.');
  return auth;
}
