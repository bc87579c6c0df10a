import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type Candidate, getTournamentEligibilityIssue } from './tournamentEligibility';

const issueOf = (player: Candidate | undefined, age_category = 'Open', gender_category = 'open') =>
  getTournamentEligibilityIssue(player, {
    age_category,
    gender_category: gender_category as 'open',
    start_date: '2026-03-05',
  });

test('a tournament for some admits those whose gender is known to fit', () => {
  const unknown = 'Add gender to this player profile before registering for gender-restricted tournaments.';
  for (const [gender, category, expected] of [
    [null, 'open', ''],
    ['other', '', ''],
    ['female', "men's", ''],
    ["Men's ", 'male', ''],
    ['female', ' Mixed', ''],
    ['female', 'male', 'This tournament is for male players only.'],
    ['male', 'female', 'This tournament is for female players only.'],
    ['prefer_not_to_say', 'mixed', unknown],
    [null, 'female', unknown],
  ] as const) {
    assert.equal(issueOf({ gender }, 'Open', category), expected, `${gender} ${category}`);
  }
  // The gender is asked for first.
  assert.equal(issueOf(undefined, 'U12', 'male'), unknown);
});

test('the age on the first day of play decides', () => {
  for (const [category, birthday, isAdmitted] of [
    ['U12', '2014-03-06', true],
    ['u12', '2014-03-05', false],
    ['senior', '2008-03-05', true],
    ['Senior', '2008-03-06', false],
    ['masters', '1991-03-05', true],
    ['masters', '1991-03-06', false],
    ['age 10 - 12', '2016-03-05', true],
    ['10-12', '2013-03-06', true],
    ['U10-12', '2013-03-05', false],
    ['10-12', '2016-03-06', false],
    ['12-10', '2015-01-01', false],
    ['18+', '2020-01-01', true],
  ] as const) {
    const expected = isAdmitted ? '' : `This tournament is for ${category} age category players only.`;
    assert.equal(issueOf({ date_of_birth: birthday }, category), expected, `${category} ${birthday}`);
  }
  assert.equal(issueOf({}), '');
  assert.match(issueOf({}, '18+'), /^Add date of birth/);
  assert.match(issueOf({ date_of_birth: '2014-13-01' }, 'U14'), /^This tournament is for U14/);
});
