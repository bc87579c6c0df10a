/*
 * Shows one announcement in full to a signed-in user, and a sign-in card to anybody else. The
 * route gives the id and perhaps an academy, which together decide where `loadAnnouncement` looks.
 * What `useLoad` returns picks the cards, and `Article` turns the stored record into the texts
 * that `AnnouncementArticle` lays out.
 */
import { useRouter } from 'expo-router';

import { announcementApi } from '@/core/api/announcementApi';
import { type Announcement, type AnnouncementAudience } from '@/core/api/records/announcement';
import { useLoad } from '@/core/data/useLoad';
import { formatAnnouncementDate, formatAudienceLabel, getAnnouncementCategory } from '@/core/domain/announcementTexts';
import { lookUp } from '@/core/lookUp';
import { navigateBack } from '@/core/navigation/routeHelpers';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { FailureCard } from '@/ui/loading/FailureCard';
import { SignInCard } from '@/ui/loading/SignInCard';
import { StateCard } from '@/ui/loading/StateCard';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';
import { LabelText } from '@/ui/text/LabelText';

import { AnnouncementArticle } from './AnnouncementArticle';

/** One announcement, from the user's own feed or from an academy that the address names. */
export function AnnouncementDetailScreen() {
  const { session } = useAuth();
  // The token goes down as a prop, so the inner component never has to deal with a missing
  // session.
  if (session) return <AnnouncementDetail accessToken={session.accessToken} />;
  return (
    <AppScreen>
      <SignInCard>Sign in to view academy announcements.</SignInCard>
    </AppScreen>
  );
}

/**
 * An empty `academyId` means that the address named none, and then the user's own feed is asked.
 */
const loadAnnouncement = (id: string, academyId: string, accessToken: string) =>
  academyId ? announcementApi.getForAcademy(academyId, id, accessToken) : announcementApi.getMine(id, accessToken);

function AnnouncementDetail({ accessToken }: { accessToken: string }) {
  const router = useRouter();
  const { id, academyId = '', from } = useRouteParams('/announcement/[id]');
  // Without an id there is no list of arguments, only the missing id itself, so no request is
  // described for it.
  const { data, isLoading, error, reload } = useLoad(loadAnnouncement, id && [id, academyId, accessToken], {
    failure: 'Unable to load announcement.',
  });
  // The cards are tested one by one, so loading or an error can stand above an article that `data`
  // still holds. The last card needs all three to be absent. Comparing with `undefined` lets even
  // an empty reason count as a failure.
  return (
    <AppScreen
      header={<ScreenHeader title="ANNOUNCEMENT" onBack={() => navigateBack(router, from, '/announcements')} />}
      onRefresh={reload}
      refreshing={isLoading}
    >
      {isLoading && <StateCard title="Loading announcement" />}
      {error !== undefined && (
        <FailureCard title="Could not load announcement" reason={error} retryLabel="Retry" onRetry={reload} />
      )}
      {data && <Article announcement={data} />}
      {!data && !isLoading && error === undefined && (
        <StateCard
          icon="bullhorn-outline"
          title="Announcement unavailable"
          body="This announcement may no longer be available to this account."
          actionLabel="Back to announcements"
          actionIcon="arrow-left"
          actionHref="/announcements"
        />
      )}
    </AppScreen>
  );
}

/**
 * Partial on purpose: an audience without an entry, such as 'all_players', gets the sentence about
 * all active players in `Article`.
 */
const visibilities: Partial<Record<AnnouncementAudience, string>> = {
  batch_players: 'Shared with players assigned to the selected batch.',
  branch_players: 'Shared with players assigned to batches in the selected branch.',
  staff: 'Shared with academy staff.',
};

/**
 * A record without an academy name gets a general one, so the line under the title doesn't start
 * empty.
 */
const Article = ({ announcement }: { announcement: Announcement }) => (
  <AnnouncementArticle
    category={getAnnouncementCategory(announcement)}
    priority={announcement.priority}
    corner={<LabelText color="muted">{formatAnnouncementDate(announcement.published_at)}</LabelText>}
    title={announcement.title}
    academyName={announcement.academy_name ?? 'Kevrando academy'}
    audience={formatAudienceLabel(announcement.audience_type)}
    message={announcement.body}
    visibility={lookUp(visibilities, announcement.audience_type) ?? 'Shared with all active academy players.'}
  />
);
