import assert from 'node:assert/strict';
import { test } from 'node:test';

import { getExperienceLabel } from './experienceTexts';
import { readCoachProfile } from './readCoachProfile';

test('takes from an address only what a coach profile can hold', () => {
  const empty = readCoachProfile(undefined);
  assert.deepEqual(readCoachProfile({ city: 4, languages: 'Hindi', experience_years: '3', certificates: {} }), empty);

  const role = { id: '1', title: 'Coach', organization: 'North Star', start_date: 'Jan 2020', is_current: 'yes' };
  const { experiences, certificates, languages } = readCoachProfile({
    languages: ['Hindi', '', 7, 'Hindi'],
    certificates: [{ id: '1', name: 'Level 1', skills: null }, { id: '2' }, null, ['3']],
    experiences: [
      { ...role, experience_type: 'Independent' },
      { ...role, organization: null },
      { ...role, organization: null, experience_type: 'independent' },
      { ...role, id: '' },
    ],
  });
  assert.deepEqual(languages, ['Hindi', 'Hindi']);
  assert.deepEqual(
    certificates.map(({ name, skills }) => [name, skills]),
    [['Level 1', []]],
  );
  assert.deepEqual(
    experiences.map(({ experience_type, organization, is_current }) => [experience_type, organization, is_current]),
    [
      ['organization', 'North Star', false],
      ['independent', null, false],
    ],
  );
});

test('tells how long somebody has coached: by the dated months, else as they say', () => {
  const months = (end_date: string) => ({
    experiences: [{ id: '1', title: 'Coach', organization: 'North Star', start_date: 'Jan 1875', end_date }],
    experience_years: 9,
  });
  const labels: [Parameters<typeof readCoachProfile>[0], string][] = [
    [months('Jan 1875'), '1 mo'],
    [months('Nov 1875'), '11 mos'],
    [months('Dec 1875'), '1 yr'],
    [months('Jan 1876'), '1 yr 1 mo'],
    [months('Dec 1876'), '2 yrs'],
    [months('May 1877'), '2 yrs 5 mo'],
    [months('one day'), '9 yrs'],
    [{ experience_years: 1 }, '1 yr'],
    [{ experience_years: 2.5 }, '2.5 yrs'],
    [{ experience_years: 0 }, 'Starting now'],
    [{}, 'Not added'],
  ];
  for (const [profile, label] of labels) assert.equal(getExperienceLabel(readCoachProfile(profile), new Date()), label);
});
