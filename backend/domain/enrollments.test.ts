import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type PlayerHistory } from '@/core/api/records/playerHistory';
import { academyId } from '@backend/seed/academies';
import { batchId } from '@backend/seed/batches';
import { type cast } from '@backend/seed/logins';
import { planId } from '@backend/seed/plans';
import { playerId } from '@backend/seed/players';
import { recordOf } from '@backend/state';
import { testBackend } from '@backend/testing/testBackend';

import { markPresent, sessionOn } from './attendance';
import { adjustValidity, enroll, statusOf } from './enrollments';
import { statusOf as statusOfPayment } from './payments';
import { capturePayment, startPayment } from './purchases';

const monsoon = academyId('monsoon');
const player = playerId('Tanvi Joshi');

test('a plan is in force from its payment on, until its sessions are used or its days are over', async (t) => {
  const { state, operator } = await testBackend(t);
  const buy = () => enroll(state, player, planId('monsoon', 'Weekend 8'));
  const pay = ({ id }: { id: string }, provider: 'cash' | 'razorpay' = 'razorpay') =>
    startPayment(state, { enrollment_id: id }, provider);

  const first = buy();
  assert.equal(statusOf(state, first), 'pending_payment');
  assert.throws(buy, /pending checkout/);
  const request = pay(first, 'cash');
  assert.equal(statusOf(state, first), 'pending_cash_approval');
  assert.throws(buy, /cash payment request/);
  assert.throws(() => pay(first), /cash payment request/);
  operator.refuseCash('Tanvi', 'Nobody came.');
  assert.deepEqual([statusOf(state, first), statusOfPayment(request)], ['cancelled', 'failed']);
  assert.equal(request.cash_review_note, 'Nobody came.');
  assert.throws(() => capturePayment(state, request), /decided already/);

  const second = buy();
  pay(second, 'cash');
  operator.receiveCash('Tanvi');
  assert.equal(statusOf(state, second), 'active');
  assert.throws(buy, /active plan/);
  operator.passDays(45);
  assert.equal(statusOf(state, second), 'active');
  operator.passDays(1);
  assert.equal(statusOf(state, second), 'expired');
  adjustValidity(state, second, { days_delta: 2, reason: 'Two days of rain.' });
  assert.equal(statusOf(state, second), 'active');
  operator.passDays(2);
  assert.equal(statusOf(state, second), 'expired');

  const third = buy();
  capturePayment(state, pay(third));
  const batch = recordOf(state.batches, batchId('monsoon', 'Sunday match'));
  const [owner] = state.staff.filter(({ academy_id }) => academy_id === monsoon);
  const come = () => markPresent(state, owner!, sessionOn(state, batch, state.clock.date()), third);
  come();
  assert.throws(come, /marked already/);
  const elsewhere = sessionOn(state, recordOf(state.batches, batchId('redClay', 'Rain-tree doubles')), '2026-01-01');
  assert.throws(() => markPresent(state, owner!, elsewhere, third), /does not train here/);
  for (let count = 1; count < 8; count += 1) {
    assert.equal(statusOf(state, third), 'active');
    operator.passDays(1);
    come();
  }
  assert.equal(statusOf(state, third), 'completed');
  operator.passDays(1);
  assert.throws(come, /no sessions left/);
});

test('nobody pays twice for a plan, nor for one that came to nothing', async (t) => {
  const { state, operator } = await testBackend(t);
  const begin = () => {
    const enrollment = enroll(state, player, planId('monsoon', 'Weekend 8'));
    const target = { enrollment_id: enrollment.id };
    return { enrollment, order: startPayment(state, target, 'razorpay'), cash: startPayment(state, target, 'cash') };
  };
  const refused = begin();
  operator.refuseCash('Tanvi');
  capturePayment(state, refused.order);
  assert.equal(statusOfPayment(refused.order), 'refunded');
  assert.equal(statusOf(state, refused.enrollment), 'cancelled');

  const { enrollment, order, cash } = begin();
  capturePayment(state, order);
  assert.equal(statusOfPayment(cash), 'failed');
  assert.throws(() => operator.receiveCash('Tanvi'), /Nobody called/);
  assert.throws(
    () => adjustValidity(state, enrollment, { days_delta: -46, reason: 'A slip.' }),
    /before its first day/,
  );
});

test("an academy's staff read what a player has done there, but for the money, and nobody else's players", async (t) => {
  const { ask, signIn } = await testBackend(t);
  const historyFor = async (who: keyof typeof cast, name: string, academy?: string) => {
    const at = academy ? `/academies/${academy}` : '';
    const { access_token: token } = await signIn(who);
    return ask<PlayerHistory>(`GET /players/${playerId(name)}${at}/history`, { token });
  };
  const own = await historyFor('guardian', 'Aarav Iyer');
  const { data } = await historyFor('coach', 'Aarav Iyer', monsoon);
  assert.deepEqual(data, { ...own.data, payments: [] });

  const { past_enrollments: past, recent_attendance: marks, payments } = own.data;
  const [weekend] = past;
  assert.equal(payments.length, 2);
  const used = marks.filter(({ enrollment_id }) => enrollment_id === weekend?.enrollment_id).length;
  assert.deepEqual([weekend?.status, weekend?.remaining_sessions], ['expired', weekend!.session_count - used]);
  const dates = marks.map(({ session_date }) => session_date);
  assert.deepEqual(dates, dates.toSorted().toReversed());

  assert.equal((await historyFor('coach', 'Aarav Iyer')).status, 403);
  assert.equal((await historyFor('coach', 'Sneha Gowda', monsoon)).status, 403);
  assert.equal((await historyFor('coach', 'Rohan Kulkarni', academyId('redClay'))).status, 403);
  assert.equal((await historyFor('coach', 'Nobody', monsoon)).status, 404);
});
