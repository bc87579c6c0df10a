import { authApi } from '@/core/api/authApi';
import { staffApi } from '@/core/api/staffApi';
import { useLoad } from '@/core/data/useLoad';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { appSession } from '@/core/session/appSession';
import { IndependentCoachDashboard } from '@/partner-home/dashboards/IndependentCoachDashboard';
import { AppScreen } from '@/ui/screen/AppScreen';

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

/** Answers the account. A coach who has joined an academy since goes on in it. */
async function loadIndependentCoach(accessToken: string) {
  const [account, [academy]] = await Promise.all([
    authApi.me(accessToken),
    staffApi.listMyAcademies(accessToken).catch(() => []),
  ]);
  // The inbox may have opened one meanwhile.
  if (academy && !appSession.getState().session?.academyId) {
    await appSession.operations.setActiveAcademy(academy, accessToken);
  }
  return account;
}
