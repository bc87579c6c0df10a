import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { AnnouncementUpdateCard } from '@/communication/shared/AnnouncementUpdateCard';
import { announcementApi } from '@/core/api/announcementApi';
import { type Announcement } from '@/core/api/records/announcement';
import { type PageRequest, usePagedList } from '@/core/data/usePagedList';
import { useTime } from '@/core/data/useTime';
import { navigateBack } from '@/core/navigation/routeHelpers';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { SignInCard } from '@/ui/loading/SignInCard';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ListScreen } from '@/ui/screen/ListScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';
import { HeadingText } from '@/ui/text/HeadingText';
import { LabelText } from '@/ui/text/LabelText';
import { spacing } from '@/ui/theme/theme';

/** All that the user's academies announce, the newest first. */
export function AnnouncementsScreen() {
  const { session } = useAuth();
  if (session) return <Feed accessToken={session.accessToken} />;
  return (
    <AppScreen>
      <SignInCard>Sign in as a player or guardian to view academy announcements.</SignInCard>
    </AppScreen>
  );
}

const loadPage = ({ page }: PageRequest, accessToken: string) => announcementApi.listMinePage(accessToken, { page });

/** One that doesn't say when it was published counts as the oldest. */
const timeOf = ({ published_at }: Announcement) => Date.parse(published_at ?? '') || 0;

function Feed({ accessToken }: { accessToken: string }) {
  const router = useRouter();
  const { from } = useRouteParams('/announcements');
  const feed = usePagedList(loadPage, [accessToken], { failure: 'Unable to load announcements.' });
  const { items, error, remaining } = feed;
  const now = useTime();
  return (
    <ListScreen
      // What is listed stays, and can be pulled or continued again.
      load={{ ...feed, error: items.length > 0 ? undefined : error, moreError: undefined }}
      items={[...items].sort((one, other) => timeOf(other) - timeOf(one))}
      renderItem={(announcement) => (
        <AnnouncementUpdateCard
          announcement={announcement}
          now={now}
          previewLength={58}
          opening={{ academyId: announcement.academy_id, from: '/announcements' }}
        />
      )}
      loading={{ title: 'Loading announcements' }}
      failure={{ title: 'Could not load announcements', retryLabel: 'Retry' }}
      empty={empty}
      more={`LOAD MORE (${remaining})`}
      header={<ScreenHeader title="ANNOUNCEMENTS" onBack={() => navigateBack(router, from, '/(player)/home')} />}
    >
      <View style={styles.heading}>
        <HeadingText look="sectionTitle">LATEST UPDATES</HeadingText>
        <LabelText>{`${items.length} UNREAD`}</LabelText>
      </View>
    </ListScreen>
  );
}

const empty = {
  icon: 'bullhorn-outline',
  title: 'No announcements yet',
  body: 'Updates from your enrolled academies will appear here.',
} as const;

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.md },
});
