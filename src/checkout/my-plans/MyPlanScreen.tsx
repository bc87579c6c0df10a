/*
 * Shows the active player's plans as a searchable list that can be narrowed by state and sport.
 * The history and the taken payments are loaded separately, and findMemberships joins them with
 * the current filters into the cards on each render. The filters are local state, which a route
 * that asks for a certain filter overrides. Each card gets its target from membershipRoute and
 * reports a confirmed payment back, which is then told in an alert on top.
 */
import { useRouter } from 'expo-router';
import { type ComponentProps, useState } from 'react';

import { noPlayer } from '@/checkout/shared/noPlayer';
import { playerApi } from '@/core/api/playerApi';
import { type SportId } from '@/core/api/records/academy';
import { type Payment } from '@/core/api/records/payment';
import { useLoad } from '@/core/data/useLoad';
import { usePlayerLoad } from '@/core/data/usePlayerLoad';
import { sports } from '@/core/domain/sports';
import { navigateBack, openRoute } from '@/core/navigation/routeHelpers';
import { useOpening } from '@/core/navigation/useOpening';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { useReloadAfterPlanChanges } from '@/payments/planChanges';
import { newsOf } from '@/payments/TakenPaymentNotice';
import { useTakenPayments } from '@/payments/useTakenPayments';
import { IconTile } from '@/ui/card/IconTile';
import { ItemRow } from '@/ui/card/ItemRow';
import { PressableCard } from '@/ui/card/PressableCard';
import { SearchField } from '@/ui/form/SearchField';
import { type StateCard } from '@/ui/loading/StateCard';
import { useTopAlert } from '@/ui/overlay/useTopAlert';
import { ListScreen } from '@/ui/screen/ListScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';
import { HeadingText } from '@/ui/text/HeadingText';

import { findMemberships, membershipRoute, type PlanFilter } from './myPlans';
import { PlanFilters } from './PlanFilters';
import { PlanMembershipCard } from './PlanMembershipCard';

/** The Plans tab: what the active player has bought. */
export function MyPlanScreen() {
  const router = useRouter();
  const { from, filter: wanted } = useRouteParams('/(player)/my-plan');
  const { session } = useAuth();
  const { playerId, playerName, accessToken } = session ?? {};
  // The route's filter counts here for the first render only, as useState ignores its argument
  // later. Further openings are handled by useOpening below.
  const [filter, setFilter] = useState<PlanFilter>(wanted ?? 'active');
  const [search, setSearch] = useState('');
  const [sportId, setSportId] = useState<SportId>();
  // Nothing that was looked for earlier hides the plan for which the tab is opened.
  useOpening(() => {
    // An opening that asks for no filter leaves the user's filter, search and sport as they were.
    if (!wanted) return;
    setFilter(wanted);
    setSearch('');
    setSportId(undefined);
  });
  // The chips work with ids, but findMemberships and the empty states want the name. Without a
  // chosen sport this is undefined, and plans of all sports are listed.
  const sport = sports.find(({ id }) => id === sportId)?.name;

  // One text for both hooks, so the user reads the same whichever of them reports the failure.
  const failure = 'Unable to load your plans.';
  // Without a player or a token there are no arguments for getHistory. The list then has its own
  // empty state, which asks for a player profile.
  const plans = useLoad(playerApi.getHistory, playerId && accessToken && [playerId, accessToken], { failure });
  const history = usePlayerLoad(plans, playerId, failure);
  // Covers the history alone. The reload that is given to the list waits for the taken payments as
  // well.
  useReloadAfterPlanChanges(history.reload);
  const payments = useTakenPayments();
  const { show, element } = useTopAlert();
  // The alert belongs to the screen and not to a card: its element is rendered beside the list,
  // and must stay there for the news to appear.
  const tellArrival = (payment: Payment) => show(newsOf(payment));

  return (
    <>
      <ListScreen
        load={{ ...history, reload: () => Promise.all([history.reload(), payments.reload()]) }}
        isPullable={Boolean(playerId)}
        items={history.data && findMemberships(history.data, { filter, search, sport, playerId, payments })}
        keyOf={({ enrollment }) => enrollment.enrollment_id}
        renderItem={(membership) => (
          <PlanMembershipCard
            {...membership}
            href={membershipRoute(membership, playerName)}
            onConfirmed={tellArrival}
          />
        )}
        loading={{ title: 'Loading plans' }}
        failure={{ title: 'Could not load plans' }}
        empty={
          playerId
            ? emptyStates[filter](sport ? `${sport} ` : '')
            : noPlayer('A player profile is required before Kevrando can show memberships.')
        }
        foot={
          <PressableCard
            onPress={() =>
              openRoute(router, { pathname: '/search', params: { from: '/(player)/my-plan', tab: 'academies' } })
            }
          >
            <ItemRow
              lead={<IconTile icon="plus-circle-outline" />}
              title={<HeadingText look="cardTitle">FIND A NEW PLAN</HeadingText>}
              subtitle="Browse academies and discover new training camps."
            />
          </PressableCard>
        }
      >
        <ScreenHeader embedded title="MY PLANS" onBack={() => navigateBack(router, from, '/(player)/home')} />
        <SearchField label="Search your plans..." value={search} onChange={setSearch} />
        <PlanFilters filter={filter} onFilter={setFilter} sport={sportId} onSport={setSportId} />
      </ListScreen>
      {element}
    </>
  );
}

/**
 * The same icon for all three empty states.
 */
const icon = 'clipboard-text-search-outline';

/** With the name of the chosen sport and a space, if there is one. */
const emptyStates: Record<PlanFilter, (sport: string) => ComponentProps<typeof StateCard>> = {
  // The sport brings its own space along: "Football " gives "No active Football plans yet", and
  // without a sport the title closes up to "No active plans yet".
  active: (sport) => ({
    icon,
    title: `No active ${sport}plans yet`,
    body: 'Browse academies and select a training plan to begin.',
  }),
  // Cash requests that await approval are listed under this filter too, not only checkouts that
  // can be resumed.
  pending: (sport) => ({
    icon,
    title: `No pending ${sport}payments`,
    body: 'Interrupted or unsuccessful checkouts will appear here so you can resume them.',
  }),
  // Past enrollments that are still pending do not count as history; they are found under the
  // pending filter.
  history: (sport) => ({
    icon,
    title: `No ${sport}plan history yet`,
    body: 'Completed, expired, and cancelled memberships will appear here.',
  }),
};
