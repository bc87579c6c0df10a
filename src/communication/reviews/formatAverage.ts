import { type AcademyRating } from '@/core/api/records/academy';

/** With one decimal, half of one rounded up; counted in whole tenths, which a fraction may miss. */
export function formatAverage(ratings: Pick<AcademyRating, 'rating'>[]) {
  if (ratings.length === 0) return '-';
  const sum = ratings.reduce((stars, { rating }) => stars + rating, 0);
  return (Math.round((sum * 10) / ratings.length) / 10).toFixed(1);
}
