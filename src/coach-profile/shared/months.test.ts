import assert from 'node:assert/strict';
import { test } from 'node:test';

import { parseMonthYear, yearOptions } from './months';

test('a stored month is read as far as it says one', () => {
  const cases: Record<string, [month: string, year: string]> = {
    'Sep 2021': ['Sep', '2021'],
    ' september 2021 ': ['Sep', '2021'],
    'Sept. 2021': ['Sep', '2021'],
    '2019': ['', '2019'],
    'May 1949': ['May', '1949'],
    'Mar 21': ['Mar', ''],
    'No. 120215': ['', ''],
    '': ['', ''],
  };
  for (const [text, [month, year]] of Object.entries(cases)) assert.deepEqual(parseMonthYear(text), { month, year });
});

test('years are offered from some to come down to 1950', () => {
  const years = yearOptions(2).map(({ value }) => Number(value));
  assert.deepEqual([years[0], years.at(-1)], [new Date().getFullYear() + 2, 1950]);
  assert.ok(years.every((year, index) => index === 0 || year === years[index - 1]! - 1));
});
