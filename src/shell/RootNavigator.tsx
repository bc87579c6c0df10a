import { Stack, usePathname } from 'expo-router';
import { type ComponentProps, useEffect } from 'react';

import { APP_VARIANT } from '@/core/config';
import { singularScreens } from '@/core/navigation/access';
import { accessGroups } from '@/core/navigation/accessGroups';
import { useAuth } from '@/core/session/AuthProvider';
import { releaseSplash } from '@/platform/splash';

import { endLaunch } from './launch';
import { LoginHistory } from './LoginHistory';
import { screenLayout } from './ScreenBoundary';
import { Brand } from './SplashScreen';

/** In ms, how long an opened link may leave the system's own splash: a session may have to be renewed first. */
const PATIENCE = 200;

/** One stack for the whole app, of the screens that the session may open. */
export function RootNavigator() {
  const { session, isLoading } = useAuth();
  const isAtStart = usePathname() === '/';

  useEffect(() => {
    if (!isLoading) endLaunch();
    // The splash screen goes on with the brand. Other screens come in its place, most of them at once.
    const release = setTimeout(releaseSplash, isLoading && !isAtStart ? PATIENCE : 0);
    return () => clearTimeout(release);
  }, [isLoading, isAtStart]);

  if (isLoading) return <Brand />;
  return (
    <Stack screenOptions={screenOptions} screenLayout={screenLayout} layout={layout}>
      {groups.map(({ name, admits, routes }) => (
        <Stack.Protected key={name} guard={admits(session, APP_VARIANT)}>
          {screensOf(routes).map((screen) => (
            <Stack.Screen key={screen} name={screen} dangerouslySingular={singularScreens.has(screen)} />
          ))}
        </Stack.Protected>
      ))}
    </Stack>
  );
}

const groups = accessGroups.filter(({ edition = APP_VARIANT }) => edition === APP_VARIANT);

/** To the stack, all tabs together are one screen: "(player)". */
const screensOf = (routes: string[]) => [...new Set(routes.map((route) => /^\(\w+\)/.exec(route)?.[0] ?? route))];

const screenOptions = {
  headerShown: false,
  animation: 'slide_from_right',
  gestureEnabled: true,
} as const;

const layout = (stack: ComponentProps<typeof LoginHistory>) => <LoginHistory {...stack} />;
