import assert from 'node:assert/strict';
import { test } from 'node:test';

import {
  calculateExperienceMonths,
  compareExperiencesDescending,
  formatExperiencePeriod,
  parseExperienceMonth,
} from './coachExperience';

/** "Jan 2020 - Dec 2020", or "Jan 2020 - now". */
function role(period: string) {
  const [start_date = '', end] = period.split(' - ');
  return { start_date, end_date: end === 'now' ? null : (end ?? null), is_current: end === 'now' };
}

test('reads a month in a short or a full name, and in years that count', () => {
  const september = 2019 * 12 + 8;
  for (const text of ['Sep 2019', 'september 2019', ' SEPT  2019 '])
    assert.equal(parseExperienceMonth(text), september);
  for (const text of ['2019 Sep', 'Sep 19', 'Sep', 'Se 2019', 'Foo 2019', 'Sep 2019 on', 'Jan 1875', '', null]) {
    assert.equal(parseExperienceMonth(text), undefined, String(text));
  }
  assert.equal(parseExperienceMonth('Jan 1875', /\d/), 1875 * 12);
});

test('counts each month with a role once', () => {
  const now = new Date(2026, 2, 31, 23, 30);
  const totals: [months: number, ...periods: string[]][] = [
    [0],
    [1, 'Jan 2020 - Jan 2020'],
    [18, 'Jun 2020 - Jun 2021', 'Jan 2020 - Dec 2020'],
    [12, 'Jan 2020 - Jun 2020', 'Jul 2020 - Dec 2020'],
    [12, 'Jan 2020 - Dec 2020', 'Mar 2020 - Apr 2020'],
    [2, 'Jan 2020 - Jan 2020', 'Mar 2020 - Mar 2020'],
    [1, 'Mar 2026 - now'],
    [0, 'Apr 2026 - now'],
    [3, 'Dec 2020 - Jan 2020', 'Jan 2020', 'Someday - Feb 2020', 'Feb 2020 - Apr 2020'],
    [12, 'Jan 2027 - Dec 2027', 'Apr 2026 - now'],
  ];
  for (const [months, ...periods] of totals) {
    assert.equal(calculateExperienceMonths(periods.map(role), now), months, periods.join(', '));
  }
});

test('puts what lasts first, then what ended last, and what names no month last', () => {
  const sorted = [
    'Jan 2022 - now',
    'Jan 2019 - now',
    'Jan 2020 - Dec 2030',
    'Jun 2020 - Dec 2020',
    'Jan 2020 - Dec 2020',
    'Jul 2019',
    'Someday',
    'Jan 20 - Dec 20',
  ];
  const mixed = [7, 4, 0, 2, 6, 1, 5, 3].map((index) => sorted[index]!);
  const periods = mixed.map(role).sort((a, b) => compareExperiencesDescending(a, b));
  // Neither of the last two names a month, so that they stay as they came.
  assert.deepEqual(periods.map(formatExperiencePeriod), [
    ...sorted.slice(0, 6).map((period) => period.replace('now', 'Present')),
    'Jan 20 - Dec 20',
    'Someday',
  ]);
  assert.equal(formatExperiencePeriod(role(' - Dec 2020')), 'Start date not added - Dec 2020');
});
