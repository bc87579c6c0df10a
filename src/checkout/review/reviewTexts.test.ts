import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type Plan } from '@/core/api/records/plan';

import { formatCompactMoney, getPlanDisplayName, getPlanFeatures, getPlanSubtitle, objectionTo } from './reviewTexts';

const plan = { name: 'Monthly', session_count: 12, validity_days: 30, price_minor: 150_000, benefits: [] as string[] };
const offered = { ...plan, is_active: true, has_batch_coverage: true } as Plan;

test('a plan named by its number of sessions gets a name of its own', () => {
  const texts = (name: string, session_count: number) => {
    const sold = { ...offered, name, session_count };
    return [getPlanDisplayName(sold), getPlanSubtitle(sold), getPlanFeatures(sold).length];
  };
  assert.deepEqual(texts('12 Sessions', 12), ['Development Squad', 'Structured Academy Training', 4]);
  assert.deepEqual(texts('24 SESSIONS', 24), ['Elite Performance', 'Advanced Professional Training', 5]);
  assert.deepEqual(texts('Monthly', 23), ['Monthly', 'Structured Academy Training', 4]);
  assert.deepEqual(getPlanFeatures({ ...offered, benefits: ['Own ground'] }), ['Own ground']);
});

test('a price is short beside the plan', () => {
  const prices = [null, 'USD', 'EUR'].map((currency) => formatCompactMoney(15_000_000, currency));
  assert.deepEqual(prices, ['₹1,50,000', '$150,000', `EUR ${(150_000).toLocaleString()}`]);
  assert.equal(formatCompactMoney(199_950, 'INR'), '₹1,999.50');
});

test('only a plan that is still offered as it was reviewed can be paid for', () => {
  const objection = (changes: Partial<Plan>) => objectionTo({ ...offered, ...changes }, offered);
  assert.equal(objection({ name: 'Renamed' }), undefined);
  assert.match(objectionTo(undefined, offered)!, /no longer available/);
  assert.match(objection({ is_active: false, price_minor: 1 })!, /no longer available/);
  assert.match(objection({ has_batch_coverage: false, price_minor: 1 })!, /^Schedules are coming soon/);
  assert.match(objection({ price_minor: 160_000 })!, /changed this plan price/);
});
