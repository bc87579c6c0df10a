import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type Academy } from '@/core/api/records/academy';

import { formatDistance, haversineDistanceKm, homeAcademyViews } from './homeAcademies';

const pune = { latitude: 18.52, longitude: 73.86 };

test('distances are rounded the way people say them', () => {
  assert.deepEqual([0, 0.37, 0.99, 1, 9.96, 10.4].map(formatDistance), [
    '50 m away',
    '350 m away',
    '1000 m away',
    '1.0 km away',
    '10.0 km away',
    '10 km away',
  ]);
  assert.equal(Math.round(haversineDistanceKm(pune, { latitude: 19.08, longitude: 72.88 })), 120);
});

test('the home shows the nearest academies first, then the best rated', () => {
  const academy = (name: string, latitude: number | null, average_rating: number | null, review_count = 0) =>
    ({ name, average_rating, review_count, sport_type: '', primary_branch: { latitude, longitude: 73.86 } }) as Academy;
  const academies = [
    academy('Unrated', null, null),
    academy('Zero', null, 0),
    academy('Few', null, 4, 2),
    academy('Many', null, 4, 9),
    academy('Far', 19, 5),
    academy('Near', 18.5, 1),
    academy('Also unrated', null, null),
  ];
  const names = (position?: typeof pune) => homeAcademyViews(academies, position).map(({ name }) => name);
  assert.deepEqual(names(pune), ['Near', 'Far', 'Many', 'Few', 'Zero', 'Also unrated']);
  assert.deepEqual(names(), ['Far', 'Many', 'Few', 'Near', 'Zero', 'Also unrated']);
});
