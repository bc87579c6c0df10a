/*
 * Pins down how the plan form turns typed text into what is sent: reading prices, complaining
 * about fields and building the payload for a new or a changed plan.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import {
  amountToMinor,
  noDetails,
  parseAmount,
  type PlanForm,
  toNewPlan,
  toPlanChanges,
  validatePlanForm,
} from './planForm';

/**
 * The spaces around the name, the rupee sign and the comma are there on purpose, so that the
 * payload tests also cover their removal.
 */
const form: PlanForm = { ...noDetails, name: ' Summer Clinic ', sport: 'tennis', level: 'Open', price: '₹ 1,500.50' };

test('a price is read as it is typed in rupees', () => {
  // 0.999 rupees are 99.9 in minor units and round to 100. The strict assert compares with
  // Object.is, so NaN equals NaN here.
  const cases: [text: string, minor: number][] = [
    ['2.5', 250],
    ['₹ 0.999', 100],
    ['0', 0],
    ['1,50,000', 15_000_000],
    ['', NaN],
    ['₹ .', NaN],
    ['1.5.0', NaN],
  ];
  for (const [text, minor] of cases) assert.equal(amountToMinor(parseAmount(text)), minor, text);
});

test('each field has its complaint, but those that are locked have none', () => {
  const empty = { ...form, name: ' ', sessions: '', validityDays: '2.5', price: 'free' };
  assert.deepEqual(validatePlanForm(empty, false), {
    name: 'Plan name is required.',
    sessions: 'Choose a valid session count.',
    validityDays: 'Enter validity in days.',
    price: 'Enter a valid rupee amount.',
  });
  assert.deepEqual(Object.keys(validatePlanForm(empty, true)), ['name', 'price']);
  // A price of 0 is valid, unlike an empty one.
  assert.deepEqual(validatePlanForm({ ...form, price: '0' }, false), {});
});

test('a plan is sent with the benefits that are named, or with those that fit its sessions', () => {
  const plan = {
    name: 'Summer Clinic',
    sport_type: 'tennis',
    price_minor: 150_050,
    plan_tier: 'standard',
    benefits: ['Access to elite courts'],
  };
  assert.deepEqual(toNewPlan(form), { ...plan, session_count: 12, validity_days: 30 });
  // The locked payload leaves out session_count and validity_days.
  assert.deepEqual(toPlanChanges(form, true), plan);

  // Benefits that are all blank count as none, so the defaults for the session count step in.
  const firstBenefit = (sessions: string) => toNewPlan({ ...form, sessions, benefits: [' ', ''] }).benefits[0];
  assert.deepEqual(['12', '24', '36'].map(firstBenefit), [
    '2x Training sessions per week',
    '3x Training sessions per week',
    'Unlimited monthly training',
  ]);
});
