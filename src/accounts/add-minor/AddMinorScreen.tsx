/*
 * Shows the form for linking a minor to signed-in users and a request to sign in to others. Going
 * back and a finished link leave the same way. The editor is keyed by login, so a change of it
 * starts an empty form.
 */
import { useRouter } from 'expo-router';

import { navigateBack } from '@/core/navigation/routeHelpers';
import { useAuth } from '@/core/session/AuthProvider';
import { SignInCard } from '@/ui/loading/SignInCard';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { MinorEditor } from './MinorEditor';

export function AddMinorScreen() {
  const router = useRouter();
  const { session, login } = useAuth();
  const leave = () => navigateBack(router, undefined, '/(player)/profile');
  return (
    <AppScreen header={<ScreenHeader title="ADD MINOR" onBack={leave} />}>
      {session ? (
        <MinorEditor key={login} accessToken={session.accessToken} onLinked={leave} />
      ) : (
        <SignInCard>Sign in to add and manage a linked minor profile.</SignInCard>
      )}
    </AppScreen>
  );
}
