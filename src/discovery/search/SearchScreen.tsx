import { useLocalSearchParams, useRouter } from 'expo-router';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { academyApi } from '@/core/api/academyApi';
import { tournamentApi } from '@/core/api/tournamentApi';
import { toIsoDate } from '@/core/calendar';
import { useLoad } from '@/core/data/useLoad';
import { usePagedList } from '@/core/data/usePagedList';
import { useSettledText } from '@/core/data/useSettledText';
import { readRecentSearches, saveRecentSearch } from '@/core/device/recentSearches';
import { navigateBack, openRoute, routeParam } from '@/core/navigation/routeHelpers';
import { AppScreen } from '@/ui/AppScreen';
import { Button } from '@/ui/Button';
import { HeadingText } from '@/ui/HeadingText';
import { Icon, type IconName } from '@/ui/Icon';
import { Pill } from '@/ui/Pill';
import { ScreenHeader } from '@/ui/ScreenHeader';
import { StackRow } from '@/ui/StackRow';
import { StateCard } from '@/ui/StateCard';
import { colors, spacing } from '@/ui/theme';

import { RecentSearches } from './RecentSearches';
import { SearchBox } from './SearchBox';
import { SearchResultCard } from './SearchResultCard';
import { browse, findResults, isSearchTab, type SearchResult, type SearchTab, searchTabs } from './searchResults';

const titles: Record<SearchTab, { icon: IconName; title: string }> = {
  all: { icon: 'trending-up', title: 'Trending Now' },
  academies: { icon: 'shield-search', title: 'Academies' },
  tournaments: { icon: 'trophy-outline', title: 'Tournaments' },
};

const loadAcademies = (page: number, { q }: { q: string }) => academyApi.list({ q: q || undefined, page });

/** Once for each visit: tournaments are few, and searched on the device. */
async function loadRest() {
  const [tournaments, recent] = await Promise.all([
    tournamentApi.list({ start_from: toIsoDate(new Date()) }),
    readRecentSearches().catch(() => []),
  ]);
  return { tournaments, recent };
}

export function SearchScreen() {
  const router = useRouter();
  const { from, tab, query, sport } = useLocalSearchParams();
  // Opened anew with other parameters, it is another search.
  const wanted = { text: routeParam(query) ?? '', tab: isSearchTab(tab) ? tab : ('all' as const) };
  return (
    <Search
      key={`${wanted.tab} ${wanted.text}`}
      {...wanted}
      sport={routeParam(sport)}
      onBack={() => navigateBack(router, from, '/(player)/home')}
    />
  );
}

type SearchProps = { text: string; tab: SearchTab; sport?: string; onBack: () => void };

function Search({ text: firstText, tab: firstTab, sport, onBack }: SearchProps) {
  const router = useRouter();
  const [text, setText] = useState(firstText);
  const [tab, setTab] = useState(firstTab);
  const q = text.trim();
  const failure = 'Unable to prepare search.';
  const academies = usePagedList(loadAcademies, [{ q: useSettledText(q) }], {
    failure,
    moreFailure: 'Unable to load more academies.',
  });
  const rest = useLoad(loadRest, [], { failure });
  const { tournaments = [], recent = [] } = rest.data ?? {};

  const isLoading = academies.isLoading || rest.isLoading;
  const error = rest.error ?? academies.error;
  const reload = () => Promise.all([academies.reload(), rest.reload()]);

  const remember = async () => {
    if (q) rest.put({ tournaments, recent: await saveRecentSearch(q).catch(() => recent) });
  };
  const open = ({ type, id }: SearchResult) =>
    openRoute(
      router,
      type === 'academy'
        ? { pathname: '/academy/[id]', params: { id, from: '/search', ...(sport && { sport }) } }
        : { pathname: '/tournament/[id]', params: { id, from: '/search' } },
    );

  const found = { academies: academies.items, tournaments };
  const results = q ? findResults(found, q, tab) : browse(found, tab);

  const list = () => {
    if (isLoading) return <StateCard title="Loading search" body="Finding academies and tournaments." />;
    if (error !== undefined) {
      return <StateCard title="Could not load search" body={error} actionLabel="Retry" onAction={reload} />;
    }
    return (
      <>
        <View style={styles.title}>
          {!q && <Icon name={titles[tab].icon} size={22} color={colors.lime} />}
          <HeadingText>{q ? 'Search Results' : titles[tab].title}</HeadingText>
        </View>
        {results.map((result) => (
          <SearchResultCard key={`${result.type} ${result.id}`} result={result} onPress={() => open(result)} />
        ))}
        {results.length === 0 && <Nothing isSearching={q !== ''} />}
        {results.length > 0 && tab !== 'tournaments' && academies.remaining > 0 && (
          <Button tone="outline" disabled={academies.isLoadingMore} onPress={academies.loadMore}>
            {academies.isLoadingMore ? 'LOADING…' : 'LOAD MORE ACADEMIES'}
          </Button>
        )}
      </>
    );
  };

  return (
    <AppScreen onRefresh={reload} refreshing={isLoading}>
      <ScreenHeader embedded title="SEARCH" onBack={onBack} />
      <SearchBox text={text} onChange={setText} onSubmit={remember} />
      {!q && recent.length > 0 && <RecentSearches terms={recent} onPress={setText} />}
      <StackRow>
        {searchTabs.map((one) => (
          <Pressable key={one} role="tab" aria-selected={one === tab} hitSlop={8} onPress={() => setTab(one)}>
            <Pill active={one === tab}>{one.toUpperCase()}</Pill>
          </Pressable>
        ))}
      </StackRow>
      {list()}
    </AppScreen>
  );
}

const Nothing = ({ isSearching }: { isSearching: boolean }) =>
  isSearching ? (
    <StateCard
      icon="magnify-close"
      title="No results found"
      body="Try searching by academy name, sport, tournament type, or location."
    />
  ) : (
    <StateCard
      icon="trending-up"
      title="No trending items yet"
      body="Published academies and tournaments will appear here."
    />
  );

const styles = StyleSheet.create({ title: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm } });
