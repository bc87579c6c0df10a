import { useRouter } from 'expo-router';
import { useState } from 'react';

import { type Tournament } from '@/core/api/records/tournament';
import { useLoad } from '@/core/data/useLoad';
import { useSettledText } from '@/core/data/useSettledText';
import { useTime } from '@/core/data/useTime';
import { navigateBack, openRoute } from '@/core/navigation/routeHelpers';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { useOpening } from '@/core/navigation/useOpening';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { playersOf } from '@/core/session/roles';
import { useReloadAfterPlanChanges } from '@/payments/planChanges';
import { useTakenPayments } from '@/payments/useTakenPayments';
import { useTournamentSearch } from '@/tournaments/shared/useTournamentSearch';
import { ChoiceRow } from '@/ui/form/ChoiceRow';
import { SearchField } from '@/ui/form/SearchField';
import { ListScreen } from '@/ui/screen/ListScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { type EventItem, eventsIn, getSportRouteParam, matchesTournamentFilters, sportChips } from './eventList';
import { EventTabs, type EventTab } from './EventTabs';
import { createListMotion } from './listMotion';
import { loadOwn, loadPaidFor } from './ownEvents';
import { TournamentCard } from './TournamentCard';

/** The Events tab: the tournaments to come, and those of the login's players. */
export function EventsScreen() {
  const router = useRouter();
  const { from, sport: named } = useRouteParams('/(player)/events');
  const { session } = useAuth();
  const playerIds = playersOf(session);
  const wanted = getSportRouteParam(named);
  const [sport, setSport] = useState(wanted);
  // Who merely comes back finds the sport that was chosen.
  useOpening(() => (from || wanted) && setSport(wanted));
  const [tab, setTab] = useState<EventTab>('discover');
  const [listed, setListed] = useState(tab);
  const [motion] = useState(createListMotion);
  const [search, setSearch] = useState('');

  const options = { failure: 'Unable to load tournaments.', when: useIsWanted() };
  const own = useLoad(loadOwn, session && [session.accessToken, { sport }], options);
  const paidFor = useLoad(loadPaidFor, session && [session.accessToken, { playerIds }], options);
  const sought = listed === 'discover' ? search : '';
  const all = useTournamentSearch(
    { since: 'end_from', sport, text: sought, q: useSettledText(sought), isHit },
    options,
  );
  const payments = useTakenPayments();
  const now = useTime();
  const isPaidFor = (tournament_id: string) =>
    playerIds.some((player_id) => payments.openFor({ tournament_id, player_id }));
  const error = own.error ?? all.error;
  const reload = () => Promise.all([own.reload(), all.reload(), paidFor.reload(), payments.reload()]);
  useReloadAfterPlanChanges(reload, { loadsOnReturn: true });

  const showTab = (chosen: EventTab) => {
    setTab(chosen);
    motion.run(() => setListed(chosen));
  };
  const open = ({ tournament: { id } }: EventItem) =>
    openRoute(router, { pathname: '/tournament/[id]', params: { id, from: '/(player)/events' } });
  const openOwn = ({ tournament: { id } }: EventItem) =>
    openRoute(router, { pathname: '/my-tournament', params: { tournamentId: id, from: '/(player)/events' } });

  return (
    <ListScreen
      header={
        <>
          <ScreenHeader title="TOURNAMENTS" onBack={() => navigateBack(router, from, '/(player)/home')} />
          <EventTabs shown={tab} onShow={showTab} />
        </>
      }
      load={{ ...all, isLoading: own.isLoading || all.isLoading || paidFor.isLoading, error, reload }}
      hidesOldRows={error !== undefined}
      motion={motion.style}
      items={
        own.data &&
        eventsIn({ ...own.data, paidFor: paidFor.data, tournaments: all.items }, listed, { sport, search, isPaidFor })
      }
      keyOf={({ tournament }) => tournament.id}
      renderItem={(event) => (
        <TournamentCard
          {...event}
          now={now}
          onPress={() => open(event)}
          onAction={() => (event.participation ? openOwn(event) : open(event))}
        />
      )}
      loading={{ title: 'Loading tournaments' }}
      failure={{ title: 'Could not load tournaments', retryLabel: 'Retry' }}
      empty={emptyStates[listed]}
      more={listed === 'discover' ? more : undefined}
    >
      <SearchField label="Find academies or tournaments" value={search} onChange={setSearch} />
      <ChoiceRow
        choices={sportChips(own.data?.catalog)}
        chosen={sport}
        onChoose={(chosen) => setSport(chosen === sport ? undefined : chosen)}
      />
    </ListScreen>
  );
}

const isHit = (tournament: Tournament, search: string) => matchesTournamentFilters(tournament, { search });

const more = { loading: 'Looking for more tournaments…', failure: 'Could not load more tournaments' };

const emptyStates = {
  discover: {
    icon: 'trophy-outline',
    title: 'No tournaments found',
    body: 'Try another sport or search term.',
  },
  my_events: {
    icon: 'trophy-outline',
    title: 'No joined tournaments',
    body: 'Tournament entries you start or join will appear here.',
  },
} as const;
