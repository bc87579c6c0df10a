import { useRouter } from 'expo-router';

import { navigateBack } from '@/core/navigation/routeHelpers';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { StateCard } from '@/ui/loading/StateCard';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { PlanAttendance } from './PlanAttendance';

/** How much a player has used of one plan. */
export function PartnerPlanAttendanceScreen() {
  const router = useRouter();
  const { session } = useAuth();
  const { playerId, enrollmentId, playerName, ...params } = useRouteParams('/partner-plan-attendance');
  const academyId = session?.academyId ?? params.academyId;
  if (!session || !playerId || !academyId || !enrollmentId) {
    return (
      <AppScreen>
        <ScreenHeader
          embedded
          title="PLAN ATTENDANCE"
          onBack={() => navigateBack(router, undefined, '/(coach)/players')}
        />
        <StateCard
          icon="lock-outline"
          title="Plan access needed"
          body="Open attendance from a player's academy plan."
        />
      </AppScreen>
    );
  }
  return (
    <PlanAttendance
      key={`${academyId} ${enrollmentId}`}
      player={{ playerId, academyId, accessToken: session.accessToken }}
      {...{ enrollmentId, playerName }}
    />
  );
}
