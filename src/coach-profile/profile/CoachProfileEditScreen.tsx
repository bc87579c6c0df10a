import { useRouter } from 'expo-router';

import { LoginRequired } from '@/coach-profile/shared/LoginRequired';
import { authApi } from '@/core/api/authApi';
import { useLoad } from '@/core/data/useLoad';
import { navigateBack } from '@/core/navigation/routeHelpers';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { LoadCard } from '@/ui/loading/LoadCard';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';
import { spacing } from '@/ui/theme/theme';

import { CoachProfileEditor } from './CoachProfileEditor';

type CoachProfileEditScreenProps = {
  /** Stands in a tab. */
  embedded?: boolean;
  bottomTabBarHeight?: number;
};

/** What academies and players get to see of somebody who coaches. */
export function CoachProfileEditScreen({ embedded = false, bottomTabBarHeight = 0 }: CoachProfileEditScreenProps) {
  const router = useRouter();
  const { accessToken } = useAuth().session ?? {};
  const { from } = useRouteParams('/coach-profile-edit');
  const load = useLoad(authApi.me, accessToken && [accessToken], {
    failure: 'Unable to load coach profile.',
    when: useIsWanted(),
  });
  if (!accessToken) return <LoginRequired>Log in to edit your coach profile.</LoginRequired>;

  const leave = () => navigateBack(router, from, '/(coach)/coach-profile');
  const header = <ScreenHeader embedded title="COACH PROFILE" onBack={embedded ? undefined : leave} />;
  const account = load.data;
  if (account) {
    return (
      <CoachProfileEditor
        key={account.user_id}
        contentStyle={embedded ? { paddingBottom: bottomTabBarHeight + spacing.xl } : undefined}
        barHeight={bottomTabBarHeight}
        {...{ header, account, load, accessToken }}
      />
    );
  }
  return (
    <AppScreen>
      {header}
      <LoadCard load={load} loading="Loading form" failure="Could not load coach profile" />
    </AppScreen>
  );
}
