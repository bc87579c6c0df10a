import assert from 'node:assert/strict';
import { test } from 'node:test';

import { experienceComplaint, experienceDetails, type ExperienceForm, experienceFormOf } from './experienceForm';

const form: ExperienceForm = {
  type: 'organization',
  title: ' Head coach ',
  organization: ' Hill Club ',
  location: ' ',
  start: { month: 'Dec', year: '2020' },
  end: { month: 'Jan', year: '2021' },
  isCurrent: false,
  highlights: '',
};

test('an experience is complained about until it has all that it needs', () => {
  const none = { month: '', year: '' };
  const complaints: [changes: Partial<ExperienceForm>, complaint: string | undefined][] = [
    [{}, undefined],
    [{ title: ' ' }, 'Enter your role or coaching title.'],
    [{ organization: ' ' }, 'Enter the academy, club, or team name.'],
    [{ organization: ' ', type: 'independent' }, undefined],
    [{ start: { month: 'Dec', year: '' }, end: none }, 'Select the start month and year.'],
    [{ end: { month: '', year: '2021' } }, 'Select the end month and year.'],
    [{ end: { month: 'Nov', year: '2020' } }, 'End date cannot be before the start date.'],
    [{ end: form.start }, undefined],
    [{ end: none, isCurrent: true }, undefined],
  ];
  for (const [changes, complaint] of complaints) assert.equal(experienceComplaint({ ...form, ...changes }), complaint);
});

test('an experience is stored without blanks, and without an end or a brand that there isn’t', () => {
  assert.deepEqual(experienceDetails(form), {
    experience_type: 'organization',
    title: 'Head coach',
    organization: 'Hill Club',
    location: null,
    start_date: 'Dec 2020',
    end_date: 'Jan 2021',
    is_current: false,
    description: null,
  });
  const stored = {
    ...experienceDetails({ ...form, type: 'independent', isCurrent: true }),
    id: '1',
    organization: 'Independent Coaching',
  };
  const { end_date, is_current, organization } = experienceDetails(experienceFormOf(stored));
  assert.deepEqual([end_date, is_current, organization], [null, true, null]);
});
