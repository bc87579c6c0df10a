import { useRouter } from 'expo-router';

import { navigateBack } from '@/core/navigation/routeHelpers';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { StateCard } from '@/ui/loading/StateCard';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { PlanEnrollments } from './PlanEnrollments';

/** Who holds a plan by now. */
export function PartnerPlanEnrollmentsScreen() {
  const router = useRouter();
  const { session } = useAuth();
  const { planId, planName, sportType, from, ...params } = useRouteParams('/partner-plan-enrollments');
  const academyId = session?.academyId ?? params.academyId;

  const header = (
    <ScreenHeader embedded title="ENROLLED PLAYERS" onBack={() => navigateBack(router, from, '/(coach)/plans')} />
  );
  if (!session || !academyId || !planId) {
    return (
      <AppScreen>
        {header}
        <StateCard
          icon="lock-outline"
          title="Plan access needed"
          body="Open enrolled players from a plan in your academy workspace."
        />
      </AppScreen>
    );
  }
  return <PlanEnrollments key={`${academyId} ${planId}`} {...{ header, academyId, planId, planName, sportType }} />;
}
