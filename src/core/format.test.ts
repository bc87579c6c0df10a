import assert from 'node:assert/strict';
import { test } from 'node:test';

import { formatMoney, formatPrice } from './format';

test('money has its currency before it, rupees without paise unless they matter', () => {
  for (const [amount, currency, expected] of [
    [0, 'INR', 'INR 0'],
    [50, 'INR', 'INR 1'],
    [15_000_000, undefined, 'INR 1,50,000'],
    [123_450, 'USD', `USD ${(1234.5).toLocaleString()}`],
  ] as const) {
    assert.equal(formatMoney(amount, currency), expected);
  }
  assert.deepEqual(
    [199_950, 200_000].map((amount) => formatMoney(amount, 'INR', 'needed')),
    ['INR 1,999.50', 'INR 2,000'],
  );
});

test('prices have the sign of their currency, and its code where it has none', () => {
  for (const [amount, currency, decimals, expected] of [
    [15_000_000, 'INR', undefined, '₹1,50,000'],
    [150_050, null, 'needed', '₹1,500.50'],
    [150_000, undefined, 'needed', '₹1,500'],
    [150_000, 'INR', 'always', '₹1,500.00'],
    [15_000_000, 'USD', undefined, '$150,000'],
    [150_000, 'rupees', 'always', `rupees ${(1500).toLocaleString()}`],
  ] as const) {
    assert.equal(formatPrice(amount, currency, decimals), expected);
  }
});
