import { useFocusEffect, useNavigation, useRouter } from 'expo-router';
import { type TabNavigationState } from 'expo-router/react-navigation';

import { lookUp } from '@/core/lookUp';
import { Redirect } from '@/core/navigation/Redirect';
import { type RetiredPath, retiredTabs } from '@/core/navigation/retiredTabs';
import { replaceRoute, showRoute } from '@/core/navigation/routeHelpers';
import { type Route, type RouteParams, type RoutePath } from '@/core/navigation/routes';
import { useRouteParams } from '@/core/navigation/useRouteParams';

/** Serves an address of an earlier version: leads on at once. Parameters that nobody names stay behind. */
const leadsTo = <Path extends RoutePath>(path: Path, successor: (params: RouteParams<Path>) => Route) =>
  function RetiredRoute() {
    return <Redirect to={successor(useRouteParams(path))} />;
  };

type Tabs = { getState: () => TabNavigationState<Record<string, undefined>>; goBack: () => void };

/** The same for a tab, which would stay among the visited tabs and be shown again by the back button. */
const retiredTab = (path: RetiredPath) =>
  function RetiredTab() {
    const router = useRouter();
    const tabs = useNavigation<Tabs>();
    const destination = retiredTabs[path](useRouteParams(path));

    useFocusEffect(() => {
      const hasEarlierTab = tabs.getState().history.length > 1;
      if (!hasEarlierTab) return replaceRoute(router, destination);
      tabs.goBack();
      return showRoute(router, destination);
    });
    return null;
  };

const home = '/(player)/home';

export const PlayerBookingsRedirect = retiredTab('/(player)/bookings');
export const LegacyExploreRedirect = retiredTab('/(player)/explore');
export const LegacyTournamentListRedirect = retiredTab('/(player)/tournaments');

export const LegacyPlansRedirect = leadsTo('/plans', ({ academyId, from = home }) =>
  academyId
    ? { pathname: '/academy/[id]', params: { id: academyId, from } }
    : { pathname: '/search', params: { from, tab: 'academies' } },
);

export const LegacyAcademyOnboardingRedirect = leadsTo('/academy-onboarding', () => '/register');

/** The wizard's steps; any other section is part of the second. */
const steps: Partial<Record<string, number>> = { owner: 0, sports: 2, location: 3, license: 4 };

export const LegacyAcademyReviewEditRedirect = leadsTo(
  '/academy-review-edit',
  ({ section = '', from = '/(coach)/home' }) => ({
    pathname: '/register',
    params: { mode: 'edit', step: lookUp(steps, section) ?? 1, from },
  }),
);

export const LegacyCoachAddMinorRedirect = leadsTo('/coach-add-minor', () => '/(coach)/players');
export const LegacyCoachAssistedEnrollmentRedirect = leadsTo('/coach-assisted-enrollment', () => '/(coach)/players');
export const LegacyCoachEnrollmentSuccessRedirect = leadsTo('/coach-enrollment-success', () => '/(coach)/players');
export const LegacyCoachPaymentHandoffRedirect = leadsTo('/coach-payment-handoff', () => '/(coach)/plans');
export const LegacyCoachRosterRedirect = leadsTo('/coach-roster', () => '/(coach)/players');
