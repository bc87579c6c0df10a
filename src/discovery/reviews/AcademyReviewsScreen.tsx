import { useRouter } from 'expo-router';

import { academyApi } from '@/core/api/academyApi';
import { useLoad } from '@/core/data/useLoad';
import { navigateBack, openRoute } from '@/core/navigation/routeHelpers';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { ListScreen } from '@/ui/screen/ListScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { ReviewCard } from './ReviewCard';
import { ratingRoute } from './reviewRules';
import { ReviewSummary } from './ReviewSummary';
import { ReviewWritePrompt } from './ReviewWritePrompt';

const loadReviews = async (academyId: string) => {
  const [academy, ratings] = await Promise.all([academyApi.get(academyId), academyApi.listRatings(academyId, 100)]);
  return { academy, ratings };
};

export function AcademyReviewsScreen() {
  const router = useRouter();
  const params = useRouteParams('/academy-reviews');
  const { academyId } = params;
  const reviews = useLoad(loadReviews, academyId && [academyId], { failure: 'Unable to load academy reviews.' });
  const { academy, ratings = [] } = reviews.data ?? {};
  const academyName = academy?.name ?? ((reviews.isLoading && params.academyName) || 'Academy');
  const rating = ratingRoute({ ...params, academyName });

  return (
    <ListScreen
      load={reviews}
      hidesOldRows
      isPullable={Boolean(academyId)}
      items={ratings}
      renderItem={(review) => <ReviewCard review={review} />}
      loading={{ title: 'Loading reviews', body: 'Fetching player feedback.' }}
      failure={{ title: 'Could not load reviews' }}
      empty={academyId ? noReviews : noAcademy}
    >
      <ScreenHeader
        embedded
        title="REVIEWS"
        subtitle={academyName}
        onBack={() => navigateBack(router, params.from, '/(player)/home')}
      />
      {academyId ? <ReviewSummary academy={academy} ratings={ratings} /> : null}
      {rating && <ReviewWritePrompt onPress={() => openRoute(router, rating)} />}
    </ListScreen>
  );
}

const noAcademy = { title: 'Missing academy', body: 'Open reviews from an academy or plan again.' };
const noReviews = {
  icon: 'star-outline',
  title: 'No reviews yet',
  body: 'Reviews will appear here after players rate this academy.',
} as const;
