import { useState } from 'react';

import { operationsApi } from '@/core/api/operationsApi';
import { type PageRequest, usePagedList } from '@/core/data/usePagedList';
import { useSettledText } from '@/core/data/useSettledText';
import { useToday } from '@/core/data/useTime';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { Figures } from '@/ui/card/Figures';
import { ChoiceRow } from '@/ui/form/ChoiceRow';
import { SearchField } from '@/ui/form/SearchField';
import { ListScreen } from '@/ui/screen/ListScreen';
import { animateLayout } from '@/ui/theme/animateLayout';

import { PlayerCard } from './PlayerCard';
import { buildPlayerItems, findPlayers, isActive, type PlayerType } from './playerItems';
import { PlayersHeader } from './PlayersHeader';

const types: { value: PlayerType; label: string }[] = [
  { value: 'all', label: 'All types' },
  { value: 'adult', label: 'Adults' },
  { value: 'minor', label: 'Minors' },
];

const loadEnrollments = ({ page }: PageRequest, academyId: string, accessToken: string, search: { q: string }) =>
  operationsApi.listEnrollmentsPage(academyId, accessToken, { ...search, page, page_size: 25 });

type AcademyPlayersProps = { academyId: string; accessToken: string };

/** The backend finds enrollments, page by page; the screen shows their players, each once. */
export function AcademyPlayers({ academyId, accessToken }: AcademyPlayersProps) {
  const [search, setSearch] = useState('');
  const [type, setType] = useState<PlayerType>('all');
  const today = useToday();

  const q = useSettledText(search);
  const enrollments = usePagedList(loadEnrollments, [academyId, accessToken, { q }], {
    failure: 'Unable to load academy players.',
    moreFailure: 'Unable to load more academy players.',
    when: useIsWanted(),
  });
  const players = buildPlayerItems(enrollments.items);
  /** Further pages may hold more of them. */
  const counted = (some: unknown[]) => {
    if (!enrollments.newestPage) return '–';
    return `${some.length}${enrollments.hasMore ? '+' : ''}`;
  };

  const choose = (wanted: PlayerType) => {
    animateLayout();
    setType(wanted);
  };

  return (
    <ListScreen
      // What is being typed is about to be searched for, and nobody is missing before that.
      load={{ ...enrollments, isLoading: enrollments.isLoading || q !== search.trim() }}
      items={findPlayers(players, { search, type })}
      keyOf={({ playerId }) => playerId}
      renderItem={(player) => (
        <PlayerCard
          player={player}
          today={today}
          history={{
            pathname: '/partner-player-history',
            params: {
              playerId: player.playerId,
              playerName: player.name,
              profileImageUrl: player.profileImageUrl,
              academyId,
              from: '/(coach)/players',
            },
          }}
        />
      )}
      loading={{ title: 'Loading players', body: 'Fetching academy enrollments.' }}
      failure={{ title: 'Could not load players', retryLabel: 'Retry' }}
      empty={players.length === 0 ? noPlayers : noneFound}
      more={`LOAD MORE (${enrollments.remaining})`}
    >
      <PlayersHeader />
      <SearchField label="Search players" value={search} onChange={setSearch} clearLabel="Clear player search" />
      <Figures
        figures={[
          { label: 'Total players', value: counted(players) },
          { label: 'Active', value: counted(players.filter(isActive)), color: 'lime' },
          { label: 'Minors', value: counted(players.filter(({ isMinor }) => isMinor)) },
        ]}
      />
      <ChoiceRow choices={types} chosen={type} onChoose={choose} />
    </ListScreen>
  );
}

const noPlayers = {
  icon: 'account-group-outline',
  title: 'No players yet',
  body: 'Players appear here after purchasing an academy plan and completing payment.',
} as const;
const noneFound = {
  icon: 'account-search-outline',
  title: 'No matching players',
  body: 'Try changing the search text or player filters.',
} as const;
