/*
 * Puts the account deletion under a header with a way back, or shows a card that asks for a login
 * where there is no session. The session is looked at on each render, so the card takes over as
 * soon as the session ends.
 */
import { useRouter } from 'expo-router';

import { navigateBack } from '@/core/navigation/routeHelpers';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { SignInCard } from '@/ui/loading/SignInCard';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { AccountDeletion } from './AccountDeletion';

export function DeleteAccountScreen() {
  const router = useRouter();
  const { from } = useRouteParams('/delete-account');
  const { session, login } = useAuth();
  const header = <ScreenHeader title="DELETE ACCOUNT" onBack={() => navigateBack(router, from, '/account-settings')} />;
  // The key remounts the component when login changes, so a typed password or an error doesn't
  // pass from one login to the next.
  return session ? (
    <AccountDeletion key={login} header={header} session={session} />
  ) : (
    <AppScreen header={header}>
      <SignInCard title="Login required">Log in to manage account deletion.</SignInCard>
    </AppScreen>
  );
}
