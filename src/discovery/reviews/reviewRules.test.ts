import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type Academy, type AcademyRating } from '@/core/api/records/academy';
import { type Address } from '@/core/navigation/parameterKinds';

import { buildRatingDistribution, ratingRoute, summarizeReviews } from './reviewRules';

const rated = (...stars: number[]) => stars.map((rating) => ({ rating }) as AcademyRating);
const percents = (...stars: number[]) => buildRatingDistribution(rated(...stars)).map(({ percent }) => percent);
const academy = (figures: Partial<Academy>) => figures as Academy;

test("the summary prefers the academy's own figures to those of the loaded reviews", () => {
  for (const [record, ratings, average, count] of [
    [undefined, [], '-', '0 reviews'],
    [academy({ average_rating: null, review_count: 2 }), rated(5, 4), '4.5', '2 reviews'],
    [academy({ average_rating: 4.25, review_count: 240 }), rated(1), '4.3', '240 reviews'],
    [undefined, rated(3), '3.0', '1 review'],
  ] as const) {
    assert.deepEqual(summarizeReviews(record, [...ratings]), { average, count });
  }
});

test('the bars show exact shares, and a rating that is no number of stars fills none', () => {
  assert.deepEqual(percents(5, 5, 4), [(2 / 3) * 100, (1 / 3) * 100, 0, 0, 0]);
  assert.deepEqual(percents(5, 4.5), [50, 0, 0, 0, 0]);
  assert.deepEqual(percents(), [0, 0, 0, 0, 0]);
});

test('who may rate gets to the rating, which finds back to the same reviews', () => {
  const rating = { academyId: 'a1', academyName: 'Ace & Co', enrollmentId: 'e1', playerId: 'p1', planName: 'Gold' };
  const params = { ...rating, canRate: true, from: '/academy/a1?sport=football' as Address };
  assert.deepEqual(ratingRoute(params), {
    pathname: '/academy-rating',
    params: { ...rating, from: { pathname: '/academy-reviews', params } },
  });
  for (const missing of [{ canRate: false }, { enrollmentId: '' }, { playerId: undefined }]) {
    assert.equal(ratingRoute({ ...params, ...missing }), undefined);
  }
});
