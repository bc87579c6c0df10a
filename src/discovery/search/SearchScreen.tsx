import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { academyApi } from '@/core/api/academyApi';
import { type PageRequest, usePagedList } from '@/core/data/usePagedList';
import { useSettledText } from '@/core/data/useSettledText';
import { useRecentSearches } from '@/core/device/useRecentSearches';
import { navigateBack, openRoute } from '@/core/navigation/routeHelpers';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useTournamentSearch } from '@/tournaments/shared/useTournamentSearch';
import { ChoiceRow } from '@/ui/form/ChoiceRow';
import { RecentSearches } from '@/ui/form/RecentSearches';
import { SearchField } from '@/ui/form/SearchField';
import { LoadMoreButton } from '@/ui/loading/LoadMoreButton';
import { ListScreen } from '@/ui/screen/ListScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';
import { HeadingText } from '@/ui/text/HeadingText';
import { Icon, type IconName } from '@/ui/text/Icon';
import { colors, spacing } from '@/ui/theme/theme';

import { SearchResultCard } from './SearchResultCard';
import { browse, findResults, isHit, type SearchResult, type SearchTab, searchTabs } from './searchResults';

const titles: Record<SearchTab, { icon: IconName; title: string }> = {
  all: { icon: 'trending-up', title: 'Trending Now' },
  academies: { icon: 'shield-search', title: 'Academies' },
  tournaments: { icon: 'trophy-outline', title: 'Tournaments' },
};

const tabs = searchTabs.map((tab) => ({ value: tab, label: tab }));

const loadAcademies = ({ page }: PageRequest, { q }: { q: string }) => academyApi.list({ q: q || undefined, page });

export function SearchScreen() {
  const router = useRouter();
  const { from, sport, ...named } = useRouteParams('/search');
  const [text, setText] = useFollowed(named.query ?? '');
  const [tab, setTab] = useFollowed<SearchTab>(named.tab ?? 'all');

  const q = text.trim();
  const failure = 'Unable to prepare search.';
  const asked = useSettledText(q);
  const academies = usePagedList(loadAcademies, [{ q: asked }], {
    failure,
    moreFailure: 'Unable to load more academies.',
  });
  const tournaments = useTournamentSearch({ since: 'start_from', text, q: asked, isHit }, { failure });
  const recent = useRecentSearches('player');

  const found = { academies: academies.items, tournaments: tournaments.items };
  const results = q ? findResults(found, q, tab) : browse(found, tab);
  // What is loaded is shown as long as somebody types, unless there is nothing: others may have it.
  const isSearching = tournaments.isSearching && (asked === q || results.length === 0);
  const isLoading = academies.isLoading || tournaments.isLoading || isSearching;
  const error = tournaments.error ?? tournaments.searchError ?? academies.error ?? academies.moreError;
  const isListed = !isLoading && error === undefined;
  const hasMoreAcademies = academies.hasMore && isListed && results.length > 0 && tab !== 'tournaments';
  const reload = () => Promise.all([academies.reload(), tournaments.reload()]);

  const search = (wanted: string) => {
    setText(wanted);
    if (tournaments.error !== undefined) void tournaments.reload();
  };
  const open = ({ type, id }: SearchResult) =>
    openRoute(
      router,
      type === 'academy'
        ? { pathname: '/academy/[id]', params: { id, from: '/search', sport: sport || null } }
        : { pathname: '/tournament/[id]', params: { id, from: '/search' } },
    );

  return (
    <ListScreen
      load={{ ...tournaments, isLoading, error, reload }}
      hidesOldRows={isLoading || error !== undefined}
      items={results}
      keyOf={({ type, id }) => `${type} ${id}`}
      renderItem={(result) => <SearchResultCard result={result} onPress={() => open(result)} />}
      loading={{ title: 'Loading search', body: 'Finding academies and tournaments.' }}
      failure={{ title: 'Could not load search', retryLabel: 'Retry' }}
      empty={q ? nothingFound : nothingYet}
      more={tab === 'tournaments' || (q && tab === 'all') ? moreTournaments : undefined}
      foot={hasMoreAcademies && <LoadMoreButton list={academies}>LOAD MORE ACADEMIES</LoadMoreButton>}
    >
      <ScreenHeader embedded title="SEARCH" onBack={() => navigateBack(router, from, '/(player)/home')} />
      <SearchField
        label="Search academies or tournaments"
        value={text}
        onChange={search}
        onSubmit={() => q && recent.save(q)}
        clearLabel="Clear search text"
      />
      {!q && recent.terms.length > 0 && <RecentSearches terms={recent.terms} onPress={search} />}
      <ChoiceRow role="tab" choices={tabs} chosen={tab} onChoose={setTab} />
      {isListed && (
        <View style={styles.title}>
          {!q && <Icon name={titles[tab].icon} size={22} color={colors.lime} />}
          <HeadingText>{q ? 'Search Results' : titles[tab].title}</HeadingText>
        </View>
      )}
    </ListScreen>
  );
}

const moreTournaments = { loading: 'Looking for more tournaments…', failure: 'Could not load more tournaments' };

const nothingFound = {
  icon: 'magnify-close',
  title: 'No results found',
  body: 'Try searching by academy name, sport, tournament type, or location.',
} as const;
const nothingYet = {
  icon: 'trending-up',
  title: 'No trending items yet',
  body: 'Published academies and tournaments will appear here.',
} as const;

/** What the user changes, until the address of the screen names another value. */
function useFollowed<Value>(named: Value) {
  const [state, setState] = useState({ named, value: named });
  if (state.named !== named) setState({ named, value: named });
  return [state.value, (value: Value) => setState({ named, value })] as const;
}

const styles = StyleSheet.create({ title: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm } });
