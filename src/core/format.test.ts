import assert from 'node:assert/strict';
import { test } from 'node:test';

import { formatDate, formatMoney } from './format';

test('dates and times read the same on every device', () => {
  for (const [when, pattern, expected] of [
    ['2026-09-05', 'DD MMM YYYY', '05 Sep 2026'],
    ['2026-09-05', 'dddd, MMMM D', 'Saturday, September 5'],
    [new Date(2026, 11, 18, 0, 5), 'ddd, D MMM HH:mm', 'Fri, 18 Dec 00:05'],
    [new Date(2026, 11, 18, 0, 5), 'h:mm A', '12:05 AM'],
    [new Date(2026, 11, 18, 12, 0), 'h:mm A', '12:00 PM'],
    ['soon', 'DD MMM YYYY', 'soon'],
  ] as const) {
    assert.equal(formatDate(when, pattern), expected);
  }
});

test('money has its currency before it, rupees without paise', () => {
  for (const [amount, currency, expected] of [
    [0, 'INR', 'INR 0'],
    [50, 'INR', 'INR 1'],
    [15_000_000, 'INR', 'INR 1,50,000'],
    [123_450, 'USD', 'USD 1,234.5'],
  ] as const) {
    assert.equal(formatMoney(amount, currency), expected);
  }
});
