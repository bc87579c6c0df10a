import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { academyApi } from '@/core/api/academyApi';
import { tournamentApi } from '@/core/api/tournamentApi';
import { todayIso } from '@/core/calendar';
import { useLoad } from '@/core/data/useLoad';
import { type PageRequest, usePagedList } from '@/core/data/usePagedList';
import { useSettledText } from '@/core/data/useSettledText';
import { useRecentSearches } from '@/core/device/useRecentSearches';
import { navigateBack, openRoute } from '@/core/navigation/routeHelpers';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { ChoiceRow } from '@/ui/form/ChoiceRow';
import { RecentSearches } from '@/ui/form/RecentSearches';
import { SearchField } from '@/ui/form/SearchField';
import { ListScreen } from '@/ui/screen/ListScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';
import { HeadingText } from '@/ui/text/HeadingText';
import { Icon, type IconName } from '@/ui/text/Icon';
import { colors, spacing } from '@/ui/theme/theme';

import { SearchResultCard } from './SearchResultCard';
import { browse, findResults, type SearchResult, type SearchTab, searchTabs } from './searchResults';

const titles: Record<SearchTab, { icon: IconName; title: string }> = {
  all: { icon: 'trending-up', title: 'Trending Now' },
  academies: { icon: 'shield-search', title: 'Academies' },
  tournaments: { icon: 'trophy-outline', title: 'Tournaments' },
};

const tabs = searchTabs.map((tab) => ({ value: tab, label: tab }));

const loadAcademies = ({ page }: PageRequest, { q }: { q: string }) => academyApi.list({ q: q || undefined, page });

/** Once for each visit: they are few, and searched on the device. */
const loadTournaments = () => tournamentApi.list({ start_from: todayIso() });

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
  const tournaments = useLoad(loadTournaments, [], { failure });
  const recent = useRecentSearches('player');

  const found = { academies: academies.items, tournaments: tournaments.data ?? [] };
  const results = q ? findResults(found, q, tab) : browse(found, tab);
  // There may be more than nothing for a text that nobody has been asked about yet.
  const isLoading = academies.isLoading || tournaments.isLoading || (results.length === 0 && asked !== q);
  const error = tournaments.error ?? academies.error ?? academies.moreError;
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
      load={{ ...academies, isLoading, error, reload }}
      hidesOldRows
      items={results}
      keyOf={({ type, id }) => `${type} ${id}`}
      renderItem={(result) => <SearchResultCard result={result} onPress={() => open(result)} />}
      loading={{ title: 'Loading search', body: 'Finding academies and tournaments.' }}
      failure={{ title: 'Could not load search', retryLabel: 'Retry' }}
      empty={q ? nothingFound : nothingYet}
      more={error === undefined && results.length > 0 && tab !== 'tournaments' ? 'LOAD MORE ACADEMIES' : undefined}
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
      {!isLoading && error === undefined && (
        <View style={styles.title}>
          {!q && <Icon name={titles[tab].icon} size={22} color={colors.lime} />}
          <HeadingText>{q ? 'Search Results' : titles[tab].title}</HeadingText>
        </View>
      )}
    </ListScreen>
  );
}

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
