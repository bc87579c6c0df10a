import { Stack } from 'expo-router';
import { type ComponentProps } from 'react';

import { APP_VARIANT } from '@/core/config';
import { singularScreens } from '@/core/navigation/access';
import { accessGroups } from '@/core/navigation/accessGroups';
import { useShownScreen } from '@/core/navigation/shownScreen';
import { useAuth } from '@/core/session/AuthProvider';

import { LaunchCover } from './LaunchCover';
import { LoginHistory } from './LoginHistory';
import { screenLayout } from './screenLayout';

/** One stack for the whole app, of the screens that the session may open. */
export function RootNavigator() {
  const { session, isLoading } = useAuth();
  useShownScreen();
  return (
    <>
      {!isLoading && (
        <Stack screenOptions={screenOptions} screenLayout={screenLayout} layout={layout}>
          {groups.map(({ name, admits, routes }) => (
            <Stack.Protected key={name} guard={admits(session, APP_VARIANT)}>
              {screensOf(routes).map((screen) => (
                <Stack.Screen key={screen} name={screen} dangerouslySingular={singularScreens.has(screen)} />
              ))}
            </Stack.Protected>
          ))}
        </Stack>
      )}
      <LaunchCover isLoading={isLoading} />
    </>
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
