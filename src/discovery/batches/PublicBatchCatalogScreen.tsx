import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { usePlayerHistory } from '@/checkout/shared/usePlayerHistory';
import { academyApi } from '@/core/api/academyApi';
import { useLoad } from '@/core/data/useLoad';
import { type PageRequest, usePagedList } from '@/core/data/usePagedList';
import { useToday } from '@/core/data/useTime';
import { sportKey, uniqueSports } from '@/core/domain/sports';
import { navigateBack, openRoute } from '@/core/navigation/routeHelpers';
import { type Route } from '@/core/navigation/routes';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { SportChoice } from '@/discovery/shared/SportChoice';
import { Tag } from '@/ui/card/Tag';
import { ListScreen } from '@/ui/screen/ListScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';
import { HeadingText } from '@/ui/text/HeadingText';
import { spacing } from '@/ui/theme/theme';

import { CatalogHeader } from './CatalogHeader';
import { PublicBatchCard } from './PublicBatchCard';

const failure = 'Unable to load batches.';

async function loadAcademy(id: string) {
  const [academy, probe, plans] = await Promise.all([
    academyApi.get(id),
    // Only the sports of its answer are wanted.
    academyApi.listPublicBatches(id, { page_size: 1 }),
    academyApi.listPlans(id).catch(() => []),
  ]);
  const texts = [academy.sport_type, ...plans.map((plan) => plan.sport_type), ...probe.data.available_sports];
  return { academy, sports: uniqueSports(texts) };
}

async function loadPage({ page }: PageRequest, id: string, sport_type: string) {
  const { data, meta } = await academyApi.listPublicBatches(id, { sport_type, page });
  return { data: data.items, meta };
}

export function PublicBatchCatalogScreen() {
  const router = useRouter();
  const { id, sport: routeSport = '', from } = useRouteParams('/academy/[id]/batches');
  const academyPage: Route = { pathname: '/academy/[id]', params: { id } };
  const backTarget = from ?? academyPage;
  const [chosen, setChosen] = useState<string>();

  const catalog = useLoad(loadAcademy, id && [id], { failure });
  const { academy, sports } = catalog.data ?? {};
  const sameAsRoute = sports?.find((one) => sportKey(one) === sportKey(routeSport));
  const sport = chosen ?? (sports ? (sameAsRoute ?? sports[0]) : routeSport) ?? '';

  // Another spelling of the sport is no reason to ask again.
  const asked = sportKey(sport) === sportKey(routeSport) ? routeSport : sport;
  const batches = usePagedList(loadPage, id && asked && [id, asked], {
    failure,
    moreFailure: 'Unable to load more batches.',
  });
  const { data: history } = usePlayerHistory();
  const today = useToday();
  const isLoading = batches.isLoading || (catalog.isLoading && !sport);
  const error = catalog.error ?? batches.error;

  return (
    <ListScreen
      load={{
        ...batches,
        isLoading,
        error,
        reload: () => Promise.all([catalog.reload(), batches.reload()]),
      }}
      hidesOldRows
      isPullable={false}
      items={batches.items}
      renderItem={(batch) => (
        <PublicBatchCard
          batch={batch}
          today={today}
          history={history}
          selectedSport={sport}
          onPress={() =>
            openRoute(router, {
              pathname: '/academy/[id]/batch/[batchId]',
              params: {
                id,
                batchId: batch.id,
                sport,
                from: { pathname: '/academy/[id]/batches', params: { id, sport, from: backTarget } },
              },
            })
          }
        />
      )}
      loading={{ title: 'Loading batches', body: 'Fetching the latest schedules.' }}
      failure={{ title: 'Could not load batches' }}
      empty={{
        icon: 'calendar-blank-outline',
        title: sport ? `No ${sport} batches yet` : 'No batches yet',
        body: 'Plans may still be available for this sport.',
      }}
      more="LOAD MORE BATCHES"
    >
      <ScreenHeader embedded title="BATCHES" onBack={() => navigateBack(router, backTarget, academyPage)} />
      {academy && <CatalogHeader academy={academy} />}
      {sports && <SportChoice sports={sports} selectedSport={sport} onSelect={setChosen} />}
      <View style={styles.title}>
        <HeadingText>Available Batches</HeadingText>
        <Tag tone="accent">{isLoading || error !== undefined ? '—' : String(batches.total)}</Tag>
      </View>
    </ListScreen>
  );
}

const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
});
