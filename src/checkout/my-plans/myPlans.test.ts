/*
 * Checks how memberships are filtered, which sport a plan counts for, what its balance shows and
 * where its card leads. All of it runs on plain records made by one helper, without a screen or a
 * backend.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type EnrollmentSummary, type PaymentSummary, type PlayerHistory } from '@/core/api/records/playerHistory';

import { balanceOf, findMemberships, getPlanSportName, membershipRoute, type PlanFilter } from './myPlans';

/**
 * An active badminton plan with 8 of 10 sessions left, unless the changes say otherwise. The cast
 * allows for the fields that are left out.
 */
const enrollment = (changes: Partial<EnrollmentSummary>) =>
  ({
    enrollment_id: 'e',
    academy_name: 'Night Shuttle',
    plan_name: 'Evening 12',
    sport_type: 'badminton',
    status: 'active',
    session_count: 10,
    remaining_sessions: 8,
    ...changes,
  }) as EnrollmentSummary;

test('plans are found by their state, a part of their names, and their sport', () => {
  // Pending enrollments lie among the past ones here, so the pending and history filters have to
  // divide one list by status.
  const history = {
    active_enrollments: [
      enrollment({ enrollment_id: 'badminton' }),
      enrollment({ enrollment_id: 'spin', sport_type: 'table_tennis' }),
      enrollment({ enrollment_id: 'both', sport_type: '', academy_sport_type: 'badminton, table-tennis' }),
    ],
    past_enrollments: (['completed', 'pending_payment', 'cancelled', 'pending_cash_approval'] as const).map((status) =>
      enrollment({ enrollment_id: status, status }),
    ),
    payments: [] as PaymentSummary[],
  } as PlayerHistory;
  const found = (filter: PlanFilter, search = '', sport?: string) =>
    findMemberships(history, { filter, search, sport }).map((membership) => membership.enrollment.enrollment_id);

  assert.deepEqual(found('active'), ['badminton', 'spin', 'both']);
  assert.deepEqual(found('pending'), ['pending_payment', 'pending_cash_approval']);
  assert.deepEqual(found('history'), ['completed', 'cancelled']);
  // Case and outer spaces do not count, and the text may run from the academy's name into the
  // plan's: "Night Shuttle" and "Evening 12" meet in "shuttle eve".
  assert.deepEqual(found('history', '  SHUTTLE EVE '), ['completed', 'cancelled']);
  assert.deepEqual(found('history', 'morning'), []);
  // The name finds "table_tennis" despite its spelling. The plan called "both" stays out, as it
  // has no sport itself and its academy lists two.
  assert.deepEqual(found('active', '', 'Table Tennis'), ['spin']);
});

test('a plan without a sport is of the one that it is called after', () => {
  // The empty sport_type overrides the helper's badminton, which leaves the plan's name to go by.
  const sport = (plan_name: string) => getPlanSportName(enrollment({ plan_name, sport_type: '' }));
  assert.deepEqual(
    [sport('Cricket Starter'), sport('table tennis 8'), sport('Evening 12')],
    ['Cricket', 'Tennis', undefined],
  );
});

test('the balance warns by whole percents, and counts all sessions of what is not paid for', () => {
  // Object.values makes the order of the fields in balanceOf matter: remaining, percent, tone.
  const balance = (remaining_sessions: number, session_count: number, status: EnrollmentSummary['status'] = 'active') =>
    Object.values(balanceOf(enrollment({ remaining_sessions, session_count, status })));
  assert.deepEqual(balance(8, 10), [8, 80, 'lime']);
  assert.deepEqual(balance(3, 10), [3, 30, 'warning']);
  // Two sessions left are "danger" although they are half of the plan.
  assert.deepEqual(balance(2, 4), [2, 50, 'danger']);
  // 61 of 300 are 20.3 percent. The tone goes by the rounded 20, which still counts as "danger".
  assert.deepEqual(balance(61, 300), [61, 20, 'danger']);
  // A plan without sessions gives 0 percent, not the NaN of dividing zero by zero.
  assert.deepEqual(balance(0, 0), [0, 0, 'danger']);
  assert.deepEqual(balance(12, 10), [12, 120, 'lime']);
  // None are left by the record, yet all 10 count because the plan is not paid for.
  assert.deepEqual(balance(0, 10, 'pending_payment'), [10, 100, 'lime']);
});

test('only an open cash request is followed where the result of a payment is shown', () => {
  const statuses = ['pending_payment', 'pending_cash_approval'] as const;
  const pathsWith = (cashRequest: Partial<PaymentSummary>) => {
    // Both enrollments have the id "e", so this one payment belongs to either, and only their
    // status can tell the routes apart.
    const payment = { enrollment_id: 'e', provider: 'cash', status: 'pending', ...cashRequest } as PaymentSummary;
    const past_enrollments = statuses.map((status) => enrollment({ status }));
    const history = { past_enrollments, payments: [payment] } as PlayerHistory;
    return findMemberships(history, { filter: 'pending', search: '' }).map((membership) => {
      const route = membershipRoute(membership);
      // A Route may be a bare path or an object with params.
      return typeof route === 'string' ? route : route.pathname;
    });
  };
  assert.deepEqual(pathsWith({}), ['/plan-details', '/enrollment-success']);
  // Once the cash is captured the request is open no more, so the enrollment that awaits approval
  // leads to the plan's details as well.
  assert.deepEqual(pathsWith({ status: 'captured' }), ['/plan-details', '/plan-details']);
});
