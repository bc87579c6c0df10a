import { useRouter } from 'expo-router';

import { academyApi } from '@/core/api/academyApi';
import { useLoad } from '@/core/data/useLoad';
import { navigateBack, openRoute } from '@/core/navigation/routeHelpers';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { FailureCard } from '@/ui/loading/FailureCard';
import { StateCard } from '@/ui/loading/StateCard';
import { AppScreen } from '@/ui/screen/AppScreen';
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
  const academyName = academy?.name ?? (params.academyName || 'Academy');
  const rating = ratingRoute({ ...params, academyName });

  const list = () => {
    if (reviews.isLoading) return <StateCard title="Loading reviews" body="Fetching player feedback." />;
    if (reviews.error) {
      return <FailureCard title="Could not load reviews" reason={reviews.error} onRetry={reviews.reload} />;
    }
    if (ratings.length === 0) {
      return (
        <StateCard
          icon="star-outline"
          title="No reviews yet"
          body="Reviews will appear here after players rate this academy."
        />
      );
    }
    return ratings.map((review) => <ReviewCard key={review.id} review={review} />);
  };

  return (
    <AppScreen onRefresh={academyId ? reviews.reload : undefined} refreshing={reviews.isLoading}>
      <ScreenHeader
        embedded
        title="REVIEWS"
        subtitle={academyName}
        onBack={() => navigateBack(router, params.from, '/(player)/home')}
      />
      {academyId ? (
        <>
          <ReviewSummary academy={academy} ratings={ratings} />
          {rating && <ReviewWritePrompt onPress={() => openRoute(router, rating)} />}
          {list()}
        </>
      ) : (
        <StateCard title="Missing academy" body="Open reviews from an academy or plan again." />
      )}
    </AppScreen>
  );
}
