/*
 * Checks the age limit for minors with the clock set to fixed days, at the edge of the 18th
 * birthday and for future, impossible and empty dates.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { isValidMinorDateOfBirth } from './minorForm';

test('a minor is one until the day before the 18th birthday', (t) => {
  // On 1 March 2027 the earliest date is 1 March 2009 plus a day: 2009-03-02 passes, 2009-03-01
  // fails.
  const cases: [Date, Record<string, boolean>][] = [
    [
      new Date(2027, 2, 1, 23, 59),
      {
        '2009-03-01': false,
        '2009-03-02': true,
        '2027-03-01': true,
        '2027-03-02': false,
        '2020-02-30': false,
        '': false,
      },
    ],
    // There was no 29 February 18 years before this one.
    [new Date(2028, 1, 29), { '2010-02-28': false, '2010-03-01': true }],
  ];
  // The rule reads today's date itself, so the clock has to be replaced.
  t.mock.timers.enable({ apis: ['Date'] });
  for (const [now, dates] of cases) {
    t.mock.timers.setTime(now.getTime());
    for (const [date, isMinor] of Object.entries(dates)) assert.equal(isValidMinorDateOfBirth(date), isMinor, date);
  }
});
