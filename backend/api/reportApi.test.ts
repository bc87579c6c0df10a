/*
 * Checks the dashboard and finance reports of one seeded academy by comparing the numbers before
 * and after something happens. The events are mostly made by calling domain functions on the
 * backend's state, while the reports are read over their routes as a signed-in member of staff.
 * Expected values are therefore differences from a first reading, which must be taken before any
 * change, and do not depend on the totals in the seed.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type AcademyDashboardStats } from '@/core/api/records/academy';
import { type AcademyFinanceReport } from '@/core/api/records/finance';
import { markPresent, sessionOn } from '@backend/domain/attendance';
import { approveCash, completeCashRefund, requestCash } from '@backend/domain/cashRequests';
import { enroll } from '@backend/domain/enrollments';
import { capturePayment, startPayment } from '@backend/domain/purchases';
import { academyId } from '@backend/seed/academies';
import { batchId } from '@backend/seed/batches';
import { type cast } from '@backend/seed/logins';
import { planId } from '@backend/seed/plans';
import { playerId } from '@backend/seed/players';
import { recordOf } from '@backend/state';
import { testBackend } from '@backend/testing/testBackend';

const monsoon = academyId('monsoon');

test("an academy's numbers follow what happens", async (t) => {
  const { ask, signIn, state, clock } = await testBackend(t);
  const { access_token: token } = await signIn('coach');
  // Moves only the date asked for, by that many days; the backend's clock stays where it is.
  const read = async (days = 0) => {
    const path = `/reports/academies/${monsoon}/dashboard-stats?as_of_date=${clock.date(days)}`;
    return (await ask<AcademyDashboardStats>(`GET ${path}`, { token })).data;
  };
  const before = await read();
  const enrollment = enroll(state, playerId('Tanvi Joshi'), planId('monsoon', 'Weekend 8'));
  capturePayment(state, startPayment(state, { enrollment_id: enrollment.id }, 'cash'));
  const coach = state.staff.find(({ staff_role }) => staff_role === 'coach')!;
  // The same player attends two sessions on one day, yet present_today below rises by one: it
  // counts players, not marks.
  for (const name of ['Sunday match', 'Under 12, evening']) {
    const session = sessionOn(state, recordOf(state.batches, batchId('monsoon', name)), clock.date());
    markPresent(state, coach, session, enrollment);
  }
  // Set directly in the state, to take one correction off the pending ones.
  state.attendanceCorrections.find(({ player_id }) => player_id === playerId('Zoya Sheikh'))!.status = 'cancelled';

  const after = await read();
  // Spreading the first reading also asserts that no other number moved, although a plan was sold
  // and paid for.
  assert.deepEqual(after, {
    ...before,
    present_today: before.present_today + 1,
    pending_corrections: before.pending_corrections - 1,
  });

  // Nobody has attended on a day 40 days ahead, while more plans are near their end by then.
  const later = await read(40);
  assert.deepEqual([later.present_today, later.expiring_plans > after.expiring_plans], [0, true]);
});

test('the totals are of all payments, and cash is in the hands of the academy already', async (t) => {
  const { ask, signIn, state } = await testBackend(t);
  // Signs in anew for each call, so one test can compare several roles. By default the page holds
  // a single transaction, which explains the 1 expected below.
  const financeFor = async (who: keyof typeof cast, query = 'page_size=1') => {
    const { access_token: token } = await signIn(who);
    return ask<AcademyFinanceReport>(`GET /reports/academies/${monsoon}/finance?${query}`, { token });
  };
  const { data: before } = await financeFor('owner');
  const { id: enrollment_id } = enroll(state, playerId('Tanvi Joshi'), planId('monsoon', 'Weekend 8'));
  capturePayment(state, startPayment(state, { enrollment_id }, 'cash'));

  // Filters for tournaments although the new payment is for a plan. The list leaves it out, but
  // the totals must still include it.
  const { data: after } = await financeFor('owner', 'page_size=50&source_type=tournament');
  assert.deepEqual([before.transactions.length, after.transactions.length], [1, 3]);
  const { gross_revenue_minor, academy_net_revenue_minor, ...others } = after.totals;
  assert.equal(gross_revenue_minor, before.totals.gross_revenue_minor + 240_000);
  assert.equal(academy_net_revenue_minor, before.totals.academy_net_revenue_minor + 240_000);
  // Lays all remaining totals of the second reading over the first. They are equal only if none of
  // them changed, so cash adds to gross and net revenue and to nothing else.
  assert.deepEqual({ ...before.totals, ...others }, before.totals);

  assert.equal((await financeFor('coach')).status, 403);
  // Without permissions the admin is refused like the coach, even though the role is unchanged.
  state.staff.find(({ staff_role }) => staff_role === 'academy_admin')!.permissions = {};
  assert.equal((await financeFor('admin')).status, 403);
});

test('cash is listed by the day when it came, and is revenue until it has been handed back', async (t) => {
  const { ask, signIn, state, clock, operator } = await testBackend(t);
  const { access_token: token } = await signIn('owner');
  const read = async () => {
    const { data } = await ask<AcademyFinanceReport>(`GET /reports/academies/${monsoon}/finance?page_size=1`, {
      token,
    });
    // With one transaction per page, this is the id at the top of the list. The const assertion
    // keeps the pair a tuple, so both parts keep their own type.
    return [data.transactions[0]!.id, data.totals.gross_revenue_minor] as const;
  };
  const [newest, gross] = await read();
  const { id: enrollment_id } = enroll(state, playerId('Tanvi Joshi'), planId('monsoon', 'Weekend 8'));
  let promised = '';
  // The request is made as if 20 days ago. That lets the test tell the day of asking from the day
  // when the cash is approved.
  clock.during(clock.at(-20, '10:00'), () => {
    promised = requestCash(state, { enrollment_id }).id;
  });
  // While it is only promised, the cash does not take the top place.
  assert.equal((await read())[0], newest);
  const payment = recordOf(state.payments, promised);
  approveCash(state, payment);
  // Approval puts the payment first despite its old request, and adds its 240,000 to the gross.
  assert.deepEqual(await read(), [promised, gross + 240_000]);

  operator.refundCash('Tanvi Joshi', 400);
  // A refund that has been started leaves the revenue as it was, because the money has not been
  // handed back.
  assert.deepEqual(await read(), [promised, gross + 240_000]);
  completeCashRefund(state, payment.refunds[0]!.id);
  // The refund of 400 counts as 40,000 in minor units, so 240,000 falls to 200,000. The payment
  // keeps its place in the list.
  assert.deepEqual(await read(), [promised, gross + 200_000]);
});
