import { useRouter } from 'expo-router';

import { navigateBack } from '@/core/navigation/routeHelpers';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { StateCard } from '@/ui/loading/StateCard';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { AccountDeletion } from './AccountDeletion';

export function DeleteAccountScreen() {
  const router = useRouter();
  const { from } = useRouteParams('/delete-account');
  const { session, login } = useAuth();
  const header = <ScreenHeader title="DELETE ACCOUNT" onBack={() => navigateBack(router, from, '/account-settings')} />;
  return session ? (
    <AccountDeletion key={login} header={header} session={session} />
  ) : (
    <AppScreen header={header}>
      <StateCard
        icon="lock-outline"
        title="Login required"
        body="Log in to manage account deletion."
        actionLabel="Login"
        actionIcon="login"
        actionHref="/sign-in"
      />
    </AppScreen>
  );
}
