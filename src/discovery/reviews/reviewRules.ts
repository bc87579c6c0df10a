import { type Academy, type AcademyRating } from '@/core/api/records/academy';
import { countText } from '@/core/format';
import { type Route, type RouteParams } from '@/core/navigation/routes';

const starValues = [5, 4, 3, 2, 1];

/** The academy's own figures; until they're there, those of the reviews at hand. */
export function summarizeReviews(academy: Academy | undefined, ratings: AcademyRating[]) {
  const mean = ratings.length ? ratings.reduce((sum, { rating }) => sum + rating, 0) / ratings.length : null;
  const count = academy?.review_count ?? ratings.length;
  return {
    average: (academy?.average_rating ?? mean)?.toFixed(1) ?? '-',
    count: countText(count, 'review'),
  };
}

/** What share of the reviews, in per cent, gives each number of stars. */
export function buildRatingDistribution(ratings: AcademyRating[]) {
  return starValues.map((stars) => ({
    stars,
    percent: (ratings.filter(({ rating }) => rating === stars).length / (ratings.length || 1)) * 100,
  }));
}

/** The screen on which the player rates the academy, and its way back here; none for who may not rate. */
export function ratingRoute({ from, canRate, ...rating }: RouteParams<'/academy-reviews'>): Route | undefined {
  if (!canRate || !rating.academyId || !rating.enrollmentId || !rating.playerId) return undefined;
  const reviews: Route = { pathname: '/academy-reviews', params: { ...rating, canRate, from } };
  return { pathname: '/academy-rating', params: { ...rating, from: reviews } };
}
