import { useRouter } from 'expo-router';

import { navigateBack } from '@/core/navigation/routeHelpers';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { StateCard } from '@/ui/loading/StateCard';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { AcademyHistory } from './AcademyHistory';

/** What a player has done at the academy, for its staff to read. */
export function PartnerPlayerHistoryScreen() {
  const router = useRouter();
  const { session } = useAuth();
  const {
    playerId,
    playerName = 'Player',
    profileImageUrl,
    from,
    ...params
  } = useRouteParams('/partner-player-history');
  const academyId = session?.academyId ?? params.academyId;

  const header = (
    <ScreenHeader embedded title="PLAYER HISTORY" onBack={() => navigateBack(router, from, '/(coach)/players')} />
  );
  if (!session || !playerId || !academyId) {
    return (
      <AppScreen>
        {header}
        <StateCard
          icon="lock-outline"
          title="Academy access needed"
          body="Open player history from an active academy workspace."
        />
      </AppScreen>
    );
  }
  return (
    <AcademyHistory
      key={`${academyId} ${playerId}`}
      {...{ header, playerName, profileImageUrl }}
      player={{ playerId, academyId, accessToken: session.accessToken }}
    />
  );
}
