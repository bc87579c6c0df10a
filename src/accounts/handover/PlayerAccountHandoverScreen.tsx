import { useRouter } from 'expo-router';

import { navigateBack } from '@/core/navigation/routeHelpers';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { SignInCard } from '@/ui/loading/SignInCard';
import { StateCard } from '@/ui/loading/StateCard';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { Handover } from './Handover';

/** Where a guardian lets a grown-up player take over the profile. */
export function PlayerAccountHandoverScreen() {
  const router = useRouter();
  const { playerId, from } = useRouteParams('/player-account-handover');
  const { session, login } = useAuth();
  const header = (
    <ScreenHeader
      title="ACCOUNT HANDOVER"
      subtitle="Move a linked adult to their own login"
      onBack={() => navigateBack(router, from, '/(player)/profile')}
    />
  );
  if (session && playerId) {
    return (
      <Handover key={`${login} ${playerId}`} header={header} playerId={playerId} accessToken={session.accessToken} />
    );
  }
  return (
    <AppScreen header={header}>
      {session ? (
        <StateCard
          icon="account-question-outline"
          title="Player not found"
          body="Open account handover from a linked profile."
        />
      ) : (
        <SignInCard action="Sign in">Sign in as the managing guardian to start or review this handover.</SignInCard>
      )}
    </AppScreen>
  );
}
