/*
 * Checks the rules of the coach profile form through its plain functions, without rendering: what
 * a save sends, what counts as a change, and how the main sport keeps in step with the coached
 * ones. The accounts are cast from partial objects, and the empty profile fills in the rest.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type Account } from '@/core/api/records/account';
import { type CoachCertificate, type CoachProfile } from '@/core/api/records/coachProfile';

import {
  choosePrimarySport,
  chooseSports,
  coachProfileFormOf,
  coachProfileOf,
  comparedIn,
  toCoachProfileChanges,
} from './coachProfileForm';

test('a save keeps what the form doesn’t show, and names the certificates that there are', () => {
  // Turns an account into a form and straight back into changes, so any difference comes from the
  // conversion and not from an edit.
  const sent = (coach_profile: Partial<CoachProfile> | null) => {
    const account = { coach_profile } as Account;
    return toCoachProfileChanges(coachProfileFormOf(account), coachProfileOf(account));
  };
  const { city, languages, certifications, previous_clubs } = sent({
    city: ' Pune ',
    languages: ['Konkani', 'Hindi'],
    certifications: ['First aid, for children', 'First aid, for children'],
    previous_clubs: 'Hill Club',
  });
  // 'Konkani' is not among the languages on offer, and still has to survive a save.
  assert.deepEqual([city, languages, previous_clubs], ['Pune', ['Konkani', 'Hindi'], 'Hill Club']);
  assert.deepEqual(certifications, ['First aid, for children', 'First aid, for children']);

  // The blank name is dropped, and the two that remain replace 'Old'.
  const certificates = ['D License', '', 'Level 1'].map((name) => ({ name }) as CoachCertificate);
  assert.deepEqual(sent({ certificates, certifications: ['Old'] }).certifications, ['D License', 'Level 1']);
  assert.deepEqual([sent(null).bio, sent(null).sports], [null, []]);
});

test('an option that is taken off and put back has changed nothing', () => {
  const form = coachProfileFormOf({ coach_profile: { languages: ['Konkani', 'Hindi'] } } as Account);
  assert.deepEqual(comparedIn({ ...form, languages: ['Hindi', 'Konkani'] }), comparedIn(form));
  assert.notDeepEqual(comparedIn({ ...form, languages: ['Hindi'] }), comparedIn(form));
});

test('the main sport is always one of those that are coached', () => {
  // A new main sport goes to the front; one already in the list leaves its order alone.
  assert.deepEqual(choosePrimarySport('Hockey', ['Tennis']).sports, ['Hockey', 'Tennis']);
  assert.deepEqual(choosePrimarySport('Tennis', ['Hockey', 'Tennis']).sports, ['Hockey', 'Tennis']);
  // In turn: the main sport was taken off, so the first one left follows; none is left; none was
  // set, so none is picked.
  assert.deepEqual(
    [chooseSports(['Hockey'], 'Tennis'), chooseSports([], 'Tennis'), chooseSports(['Hockey'], '')].map(
      ({ primary_sport }) => primary_sport,
    ),
    ['Hockey', '', ''],
  );
});
