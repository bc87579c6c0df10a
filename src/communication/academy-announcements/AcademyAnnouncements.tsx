import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { academyApi } from '@/core/api/academyApi';
import { announcementApi } from '@/core/api/announcementApi';
import { operationsApi } from '@/core/api/operationsApi';
import { useLoad } from '@/core/data/useLoad';
import { type PageRequest, usePagedList } from '@/core/data/usePagedList';
import { useSettledText } from '@/core/data/useSettledText';
import { useTime } from '@/core/data/useTime';
import { academyLabel } from '@/core/domain/academyViews';
import { navigateBack, openRoute } from '@/core/navigation/routeHelpers';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { isAcademyManager } from '@/core/session/roles';
import { Button } from '@/ui/button/Button';
import { Figures } from '@/ui/card/Figures';
import { ActionBar } from '@/ui/screen/ActionBar';
import { ListScreen } from '@/ui/screen/ListScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';
import { animateLayout } from '@/ui/theme/animateLayout';
import { spacing } from '@/ui/theme/theme';

import { AnnouncementCard } from './AnnouncementCard';
import { AnnouncementFilters } from './AnnouncementFilters';
import {
  type AnnouncementFilter,
  type AnnouncementRow,
  type AnnouncementStatus,
  audienceOf,
  getStatus,
  isFound,
} from './announcementRows';

const loadPage = ({ page }: PageRequest, academyId: string, accessToken: string, { q }: { q: string }) =>
  announcementApi.listForAcademyPage(academyId, accessToken, { q, page });

/** Those whose names the cards say. Only managers know the branches. */
async function loadPlaces(academyId: string, accessToken: string, { isManager }: { isManager: boolean }) {
  const [batches, branches] = await Promise.all([
    operationsApi.listBatches(academyId, accessToken),
    isManager ? academyApi.listBranches(academyId, accessToken) : [],
  ]);
  return { batches, branches };
}

const failure = 'Unable to load announcements.';
const noPlaces = { batches: [], branches: [] };

export function AcademyAnnouncements({ academyId, accessToken }: { academyId: string; accessToken: string }) {
  const router = useRouter();
  const { session } = useAuth();
  const isManager = isAcademyManager(session);
  const { from } = useRouteParams('/partner-announcements');
  const now = useTime();
  const [filter, setFilter] = useState<AnnouncementFilter>({ search: '' });
  const [expanded, setExpanded] = useState<string[]>([]);

  const q = useSettledText(filter.search);
  const when = useIsWanted();
  const announcements = usePagedList(loadPage, [academyId, accessToken, { q }], {
    failure,
    moreFailure: 'Unable to load more announcements.',
    when,
  });
  const places = useLoad(loadPlaces, [academyId, accessToken, { isManager }], { failure, when });
  const { newestPage, remaining, reload } = announcements;

  const rows = announcements.items.map((announcement): AnnouncementRow => ({
    id: announcement.id,
    announcement,
    status: getStatus(announcement, now),
    audience: audienceOf(announcement, places.data ?? noPlaces),
    isExpanded: expanded.includes(announcement.id),
  }));
  const count = (status: AnnouncementStatus) => newestPage && rows.filter((row) => row.status === status).length;

  const open = ({ id, announcement, status }: AnnouncementRow) =>
    openRoute(
      router,
      status === 'draft' && isManager
        ? { pathname: '/partner-announcement-create', params: { announcementId: id } }
        : {
            pathname: '/announcement/[id]',
            params: {
              id,
              academyId: announcement.academy_id,
              from: { pathname: '/partner-announcements', params: { from } },
            },
          },
    );
  const toggle = ({ id, isExpanded }: AnnouncementRow) => {
    animateLayout(220);
    setExpanded((others) => (isExpanded ? others.filter((other) => other !== id) : [...others, id]));
  };

  return (
    <View style={styles.screen}>
      <ListScreen
        load={{
          ...announcements,
          // What is being typed is about to be searched for, and nothing is missing before that.
          isLoading: announcements.isLoading || q !== filter.search.trim(),
          error: announcements.error ?? places.error,
          reload: () => Promise.all([reload(), places.reload()]),
        }}
        items={rows.filter((row) => isFound(row, filter))}
        renderItem={(row) => <AnnouncementCard row={row} now={now} onOpen={open} onToggle={toggle} />}
        loading={{ title: 'Loading announcements' }}
        failure={{ title: 'Could not load announcements', retryLabel: 'Retry' }}
        empty={rows.length > 0 || q ? noneFound : none}
        more={`LOAD MORE (${remaining})`}
      >
        <ScreenHeader
          embedded
          title="ANNOUNCEMENTS"
          subtitle={`${academyLabel(session?.academyName)} · Approved`}
          onBack={() => navigateBack(router, from, '/(coach)/home')}
        />
        <Figures
          figures={[
            { label: 'Total', value: newestPage && rows.length },
            { label: 'Drafts', value: count('draft') },
            { label: 'Archived', value: count('archived') },
            { label: 'Published', value: count('published'), color: 'lime' },
          ]}
        />
        <AnnouncementFilters filter={filter} onChange={setFilter} />
      </ListScreen>
      {isManager && (
        <ActionBar>
          <Button icon="plus" href="/partner-announcement-create">
            Create announcement
          </Button>
        </ActionBar>
      )}
    </View>
  );
}

const noneFound = {
  icon: 'bullhorn-outline',
  title: 'No matching announcements',
  body: 'Try changing the search or filters.',
} as const;
const none = {
  icon: 'bullhorn-outline',
  title: 'No announcements yet',
  body: 'Create an update for players, batches, branches, or staff.',
} as const;

const styles = StyleSheet.create({
  screen: { flex: 1 },
  figures: { gap: spacing.md },
  pair: { flexDirection: 'row', gap: spacing.md },
});
