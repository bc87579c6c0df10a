import { useRouter } from 'expo-router';

import { academyApi } from '@/core/api/academyApi';
import { useLoad } from '@/core/data/useLoad';
import { navigateBack } from '@/core/navigation/routeHelpers';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { Figures } from '@/ui/card/Figures';
import { ListScreen } from '@/ui/screen/ListScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { formatAverage } from './formatAverage';
import { PlayerReviewCard } from './PlayerReviewCard';

const loadRatings = (academyId: string) => academyApi.listRatings(academyId, 100);

/** What the players think of the academy, for its staff. */
export function PartnerReviewsScreen() {
  const router = useRouter();
  const { academyId, academyName } = useAuth().session ?? {};
  const { from } = useRouteParams('/partner-reviews');
  const reviews = useLoad(loadRatings, academyId && [academyId], { failure: 'Unable to load academy reviews.' });
  const { data: ratings = [] } = reviews;
  return (
    <ListScreen
      load={reviews}
      hidesOldRows
      showsEveryLoad
      items={ratings}
      renderItem={(review) => <PlayerReviewCard review={review} />}
      loading={{ icon: 'timer-sand', title: 'Loading reviews', body: 'Fetching player feedback.' }}
      failure={{ title: 'Could not load reviews' }}
      empty={noReviews}
    >
      <ScreenHeader
        embedded
        title="REVIEWS"
        subtitle={academyName || 'Academy feedback'}
        onBack={() => navigateBack(router, from, '/(coach)/profile')}
      />
      <Figures
        figures={[
          {
            label: 'Average rating',
            value: formatAverage(ratings),
            icon: ratings.length > 0 ? 'star' : 'star-outline',
            color: 'lime',
          },
          { label: ratings.length === 1 ? 'Player review' : 'Player reviews', value: ratings.length },
        ]}
      />
    </ListScreen>
  );
}

const noReviews = {
  icon: 'star-outline',
  title: 'No reviews yet',
  body: 'Player ratings will appear here after they attend an academy plan.',
} as const;
