import { useRouter } from 'expo-router';
import { useState } from 'react';

import { tournamentApi } from '@/core/api/tournamentApi';
import { todayIso } from '@/core/calendar';
import { useLoad } from '@/core/data/useLoad';
import { navigateBack, openRoute } from '@/core/navigation/routeHelpers';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { useOpening } from '@/core/navigation/useOpening';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { useReloadAfterPlanChanges } from '@/payments/planChanges';
import { ChoiceRow } from '@/ui/form/ChoiceRow';
import { SearchField } from '@/ui/form/SearchField';
import { ListScreen } from '@/ui/screen/ListScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { type EventItem, eventsIn, getSportRouteParam, sportChips } from './eventList';
import { EventTabs, type EventTab } from './EventTabs';
import { createListMotion } from './listMotion';
import { TournamentCard } from './TournamentCard';

async function loadEvents(accessToken: string, { sport }: { sport?: string }) {
  const [catalog, tournaments, mine] = await Promise.all([
    tournamentApi.catalog(),
    tournamentApi.list({ end_from: todayIso(), sport_type: sport }),
    tournamentApi.listMine(accessToken),
  ]);
  return { sport, catalog, tournaments, mine };
}

/** The Events tab: the tournaments to come, and those of the login's players. */
export function EventsScreen() {
  const router = useRouter();
  const { from, sport: named } = useRouteParams('/(player)/events');
  const { session } = useAuth();
  const wanted = getSportRouteParam(named);
  const [sport, setSport] = useState(wanted);
  useOpening(() => setSport(wanted));
  const [tab, setTab] = useState<EventTab>('discover');
  const [listed, setListed] = useState(tab);
  const [motion] = useState(createListMotion);
  const [search, setSearch] = useState('');

  const events = useLoad(loadEvents, session && [session.accessToken, { sport }], {
    failure: 'Unable to load tournaments.',
    when: useIsWanted(),
  });
  useReloadAfterPlanChanges(events.reload, { loadsOnReturn: true });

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
      load={events}
      hidesOldRows={events.error !== undefined || events.data?.sport !== sport}
      motion={motion.style}
      items={events.data && eventsIn(events.data, listed, { sport, search })}
      keyOf={({ tournament }) => tournament.id}
      renderItem={(event) => (
        <TournamentCard
          {...event}
          onPress={() => open(event)}
          onAction={() => (event.participation ? openOwn(event) : open(event))}
        />
      )}
      loading={{ title: 'Loading tournaments' }}
      failure={{ title: 'Could not load tournaments', retryLabel: 'Retry' }}
      empty={emptyStates[listed]}
    >
      <SearchField label="Find academies or tournaments" value={search} onChange={setSearch} />
      <ChoiceRow
        choices={sportChips(events.data?.catalog)}
        chosen={sport}
        onChoose={(chosen) => setSport(chosen === sport ? undefined : chosen)}
      />
    </ListScreen>
  );
}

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
