import { CommonActions, type NavigationState } from 'expo-router/react-navigation';
import { type ReactNode, useEffect, useRef } from 'react';

import { useAuth } from '@/core/session/AuthProvider';

type LoginHistoryProps = {
  state: NavigationState;
  navigation: { dispatch: (action: CommonActions.Action) => void };
  children: ReactNode;
};

/**
 * Clears the stack when a login ends, for open screens of that login would otherwise stay behind the back button. Only
 * the screen being looked at remains, if the session admits it.
 */
export function LoginHistory({ state, navigation, children }: LoginHistoryProps) {
  const { session, login } = useAuth();
  const owner = session && login;
  const shown = useRef<{ owner?: number; screen?: string }>({});

  useEffect(() => {
    const last = shown.current;
    shown.current = { owner, screen: state.routes[state.index]?.key };
    if (last.owner === undefined || last.owner === owner) return;
    const remaining = state.routes.find((route) => route.key === last.screen) ?? { name: 'index' };
    navigation.dispatch(CommonActions.reset({ ...state, index: 0, routes: [remaining] }));
  }, [owner, state, navigation]);

  return children;
}
