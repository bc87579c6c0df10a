import { useNavigation, useNavigationContainerRef, useRouter } from 'expo-router';
import { useEffectEvent, useLayoutEffect, useRef } from 'react';

import { appSession } from '@/core/session/appSession';
import { useAuth } from '@/core/session/AuthProvider';

import { addressOf } from './address';
import { popToRoute, replaceRoute, showRoute } from './routeHelpers';
import { type Route } from './routes';

/**
 * For what signs somebody in or out, or changes what a login may do: makes the change, and opens the route that it
 * answers in this screen's place. The new session may have closed the screen by then, and the router would replace the
 * one below. Who has left the screen before the change stays where they are, and so does everyone without an
 * answer.
 *
 *     const changeSession = useSessionChange();
 *     const logOut = () =>
 *       changeSession(async () => {
 *         await signOut();
 *         return '/welcome';
 *       });
 */
export function useSessionChange() {
  const router = useRouter();
  const screen = useNavigation();
  const stack = useNavigationContainerRef();
  const { session } = useAuth();
  const wasClosed = useRef(false);

  const noteClosing = useEffectEvent(() => {
    wasClosed.current = appSession.getState().session !== session;
  });
  useLayoutEffect(() => () => noteClosing(), []);

  return async (change: () => Promise<Route | undefined>) => {
    const route = await change();
    if (!route) return;
    const shown = stack.getCurrentRoute() as { name: string } | undefined;
    const [path] = addressOf(route).split('?');
    // When nothing is left, the stack shows the splash, which has no business below another screen.
    const hasNothingBelow = shown?.name === 'index';
    if (screen.isFocused() || (wasClosed.current && hasNothingBelow)) replaceRoute(router, route);
    // The screen that asked for a sign-in goes on by itself, with what has been entered there.
    else if (wasClosed.current && `/${shown?.name}` === path) popToRoute(router, route);
    else if (wasClosed.current) showRoute(router, route);
  };
}
