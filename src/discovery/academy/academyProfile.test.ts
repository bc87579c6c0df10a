/*
 * Checks how sports are matched, how a description is cleaned and how a venue is labelled, using
 * small partial records cast to the full types.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type Academy } from '@/core/api/records/academy';
import { academyFromApi, type AcademyView, type PlanView } from '@/core/domain/academyViews';
import { uniqueSports } from '@/core/domain/sports';

import { getAcademyVenueLabel, getPublicAcademyDescription, planHasSport, selectSport } from './academyProfile';

const academy = { name: 'Ace', distance: 'Nearby', city: 'Pune' } as AcademyView;

test('each sport is offered once, as it is written first', () => {
  // Case, spaces and hyphens do not make a new sport, and null is skipped; the first spelling
  // stays.
  const offered = uniqueSports(['football,Table Tennis', ' FOOTBALL, ', null, 'table-tennis', 'Swimming']);
  assert.deepEqual(offered, ['football', 'Table Tennis', 'Swimming']);
  assert.deepEqual(
    [selectSport(offered, 'table_tennis'), selectSport(offered, 'chess'), selectSport([], 'chess')],
    ['table_tennis', 'football', undefined],
  );
  const plan = { sport: 'Football, Table Tennis' } as PlanView;
  // Whole names are compared, so "tennis" is not found in "Table Tennis".
  assert.deepEqual([planHasSport(plan, 'table-tennis'), planHasSport(plan, 'tennis')], [true, false]);
});

test('an academy is described by its own words, or by a sentence', () => {
  // Goes through academyFromApi first, so the test covers both steps of the cleaning together.
  const about = (description: string) =>
    getPublicAcademyDescription(
      academyFromApi({ name: 'Ace', description, average_rating: null } as Academy),
      'Football, Cricket',
    );
  // The lines on sports and registration go, while "Licensed coaches." stays although it begins
  // much like them.
  assert.equal(
    about(
      'Sports offered: Football.\n cricket, Table Tennis \nLicense/registration: 7.\nLicensed coaches.\n\nOpen late.',
    ),
    'Licensed coaches.\nOpen late.',
  );
  assert.match(about('License document: a.pdf.'), /^Ace offers football, cricket training with Kevrando/);
});

// Equal places are named once, and placeholders are dropped until just the text for an unknown
// location is left.
test('a venue is named by what is known of it', () => {
  const label = (distance: string, city: string) => getAcademyVenueLabel({ ...academy, distance, city });
  assert.deepEqual(
    [label('Baner Turf', 'Pune'), label('Pune', 'Pune'), label('Academy venue', 'Location unavailable')],
    ['Baner Turf, Pune', 'Pune', 'Location unavailable'],
  );
});
