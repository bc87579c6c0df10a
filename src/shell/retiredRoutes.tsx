import { type Href, Redirect, useFocusEffect, useNavigation, useRouter } from 'expo-router';
import { type TabNavigationState } from 'expo-router/react-navigation';

import { sports } from '@/core/domain/sports';
import { admittedRoute } from '@/core/navigation/access';
import { openRoute } from '@/core/navigation/routeHelpers';
import { useRouteParams } from '@/core/navigation/useRouteParams';

type Params = Partial<Record<string, string>>;

/** Serves an address of an earlier version: leads on at once. Parameters that nobody names stay behind. */
const leadsTo = (successor: (params: Params) => Href) =>
  function RetiredRoute() {
    return <Redirect href={admittedRoute(successor(useRouteParams()))} />;
  };

type Tabs = { getState: () => TabNavigationState<Record<string, undefined>> };

/** The same for a tab, which would stay among the visited tabs and be shown again by the back button. */
const tabLeadsTo = (successor: (params: Params) => Href) =>
  function RetiredTab() {
    const router = useRouter();
    const tabs = useNavigation<Tabs>();
    const destination = successor(useRouteParams());

    useFocusEffect(() => {
      const hasEarlierTab = tabs.getState().history.length > 1;
      if (!hasEarlierTab) return router.replace(admittedRoute(destination));
      router.back();
      return openRoute(router, destination);
    });
    return null;
  };

const home = '/(player)/home';

export const PlayerBookingsRedirect = tabLeadsTo(() => '/(player)/my-plan');

export const LegacyExploreRedirect = tabLeadsTo(({ from, sport }) => {
  const query = sports.find(({ id }) => id === sport)?.name;
  return { pathname: '/search', params: { from: from || home, tab: 'academies', ...(query && { query }) } };
});

export const LegacyTournamentListRedirect = tabLeadsTo(({ from, sport }) => ({
  pathname: '/(player)/events',
  params: { from: from || home, ...(sport && { sport }) },
}));

export const LegacyPlansRedirect = leadsTo(({ academyId, from }) =>
  academyId
    ? { pathname: '/academy/[id]', params: { id: academyId, from: from || home } }
    : { pathname: '/search', params: { from: from || home, tab: 'academies' } },
);

export const LegacyAcademyOnboardingRedirect = leadsTo(() => '/register');

/** The wizard's steps; any other section is part of the second. */
const steps: Params = { owner: '0', sports: '2', location: '3', license: '4' };

export const LegacyAcademyReviewEditRedirect = leadsTo(({ section = '', from }) => ({
  pathname: '/register',
  params: { mode: 'edit', step: steps[section] ?? '1', from: from || '/(coach)/home' },
}));

export const LegacyCoachAddMinorRedirect = leadsTo(() => '/(coach)/players');
export const LegacyCoachAssistedEnrollmentRedirect = leadsTo(() => '/(coach)/players');
export const LegacyCoachEnrollmentSuccessRedirect = leadsTo(() => '/(coach)/players');
export const LegacyCoachPaymentHandoffRedirect = leadsTo(() => '/(coach)/plans');
export const LegacyCoachRosterRedirect = leadsTo(() => '/(coach)/players');
