import { useRouter } from 'expo-router';

import { navigateBack } from '@/core/navigation/routeHelpers';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { isAcademyManager } from '@/core/session/roles';
import { StateCard } from '@/ui/loading/StateCard';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { ValidityAdjustment } from './ValidityAdjustment';

/** Gives days back that were lost, or takes some away: to one player, to all with a plan, or to everyone. */
export function PartnerValidityAdjustmentScreen() {
  const router = useRouter();
  const { session } = useAuth();
  const {
    scope = 'academy',
    planId,
    planName,
    enrollmentId,
    playerName,
    from,
  } = useRouteParams('/partner-validity-adjustment');
  const leave = () => navigateBack(router, from, '/(coach)/plans');
  const header = <ScreenHeader embedded title="VALIDITY ADJUSTMENT" onBack={leave} />;
  const { academyId, accessToken } = session ?? {};
  if (!academyId || !accessToken || !isAcademyManager(session)) {
    return (
      <AppScreen>
        {header}
        <StateCard
          icon="shield-lock-outline"
          title="Plan management access needed"
          body="Only the academy owner or an academy admin can adjust plan validity."
        />
      </AppScreen>
    );
  }
  const id = { academy: undefined, plan: planId, enrollment: enrollmentId }[scope];
  const name = { academy: undefined, plan: planName, enrollment: playerName }[scope];
  return (
    <ValidityAdjustment
      // What has been reviewed for one academy must not be confirmed for another.
      key={`${academyId} ${scope} ${id}`}
      target={{ academyId, scope, id }}
      {...{ header, name, accessToken }}
      onLeave={leave}
    />
  );
}
