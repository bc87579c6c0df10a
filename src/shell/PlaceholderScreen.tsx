import { useRouter } from 'expo-router';
import { useRoute } from 'expo-router/react-navigation';
import { View } from 'react-native';

import { startRoute } from '@/core/navigation/access';
import { navigateBack } from '@/core/navigation/routeHelpers';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useSessionChange } from '@/core/navigation/useSessionChange';
import { useAuth } from '@/core/session/AuthProvider';
import { Button } from '@/ui/button/Button';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';
import { Text } from '@/ui/text/Text';

/** Serves a route whose own screen is still to come: shows what it was opened with. */
export function PlaceholderScreen() {
  const router = useRouter();
  const { name, params = {} } = useRoute();
  const { from } = useRouteParams('/');
  const { session, signOut } = useAuth();
  const changeSession = useSessionChange();

  const logOut = () =>
    changeSession(async () => {
      await signOut();
      return '/welcome';
    });

  return (
    <AppScreen>
      <ScreenHeader embedded title={`/${name}`} onBack={() => navigateBack(router, from, startRoute())} />
      {Object.entries(params).map(([param, value]) => (
        <View key={param}>
          <Text look="caption">{param}</Text>
          <Text look="value">{String(value)}</Text>
        </View>
      ))}
      {session ? (
        <Button tone="outline" onPress={logOut}>
          Log out
        </Button>
      ) : (
        <Button href="/sign-in">Sign in</Button>
      )}
    </AppScreen>
  );
}
