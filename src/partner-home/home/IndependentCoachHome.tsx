import { useLoad } from '@/core/data/useLoad';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { IndependentCoachDashboard } from '@/partner-home/dashboards/IndependentCoachDashboard';
import { AppScreen } from '@/ui/screen/AppScreen';

import { loadIndependentCoach } from './independentCoach';

/** Of a coach without an academy. */
export function IndependentCoachHome({ accessToken }: { accessToken: string }) {
  const {
    data: account,
    error,
    isLoading,
    reload,
  } = useLoad(loadIndependentCoach, [accessToken], {
    failure: 'Unable to load coach profile.',
    when: useIsWanted(),
  });
  return (
    <AppScreen onRefresh={reload} refreshing={isLoading}>
      <IndependentCoachDashboard account={account} errorMessage={error} isLoading={isLoading} onRetry={reload} />
    </AppScreen>
  );
}
