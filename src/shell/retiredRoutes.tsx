import { type Href, Redirect } from 'expo-router';

import { sports } from '@/core/domain/sports';
import { admittedRoute } from '@/core/navigation/access';
import { useRouteParams } from '@/core/navigation/useRouteParams';

type Params = Partial<Record<string, string>>;

/** Serves an address of an earlier version: leads on at once. Parameters that nobody names stay behind. */
const leadsTo = (successor: (params: Params) => Href) =>
  function RetiredRoute() {
    return <Redirect href={admittedRoute(successor(useRouteParams()))} />;
  };

const home = '/(player)/home';

export const PlayerBookingsRedirect = leadsTo(() => '/(player)/my-plan');

export const LegacyExploreRedirect = leadsTo(({ from, sport }) => {
  const query = sports.find(({ id }) => id === sport)?.name;
  return { pathname: '/search', params: { from: from || home, tab: 'academies', ...(query && { query }) } };
});

export const LegacyTournamentListRedirect = leadsTo(({ from, sport }) => ({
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
