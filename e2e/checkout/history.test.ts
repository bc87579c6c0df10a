/*
 * Opens a guardian's history of 400 marked sessions in the app and checks both sort orders and the
 * links to the correction screens. The days are written straight into the backend's state before
 * the guardian signs in, so the app loads them as past facts. The enrollment id that the seeding
 * returns ties the opened address to the parameters the links must carry.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { markPresent, sessionOn } from '@backend/domain/attendance';
import { academyId } from '@backend/seed/academies';
import { batchId } from '@backend/seed/batches';
import { planId } from '@backend/seed/plans';
import { playerId } from '@backend/seed/players';
import { recordOf, type State } from '@backend/state';
import { testApp } from '@e2e/testing/testApp';

const aarav = playerId('Aarav Iyer');

/** A year and more of training with Aarav's plan, long before it was sold. */
function trainDaily(state: State, days: number) {
  const plan = planId('monsoon', 'Evening 12');
  // For 400 days the plan gets 412 sessions, so that the daily marks can't use it up.
  recordOf(state.plans, plan).session_count = days + 12;
  const enrollment = state.enrollments.find((one) => one.player_id === aarav && one.plan_template_id === plan)!;
  const coach = state.staff.find(({ academy_id }) => academy_id === academyId('monsoon'))!;
  const batch = recordOf(state.batches, batchId('monsoon', 'Floodlight five-a-side'));
  for (let day = 1; day <= days; day += 1) {
    // Day 1 is 31 days before the start and day 400 is 430 days before it. Counted from 5 March
    // 2026 that is 30 December 2024, the oldest date looked for below.
    state.clock.during(state.clock.at(-30 - day, '09:00'), () =>
      markPresent(state, coach, sessionOn(state, batch, state.clock.date()), enrollment),
    );
  }
  return enrollment.id;
}

test('a long history is there in both orders, and leads to its corrections', async (t) => {
  const { signIn, state } = await testApp(t, { startsAt: '2026-03-05T10:00:00+05:30' });
  const enrollmentId = trainDaily(state, 400);
  const { sees, seesNo, press, scrollTo, page } = await signIn('guardian', `/history?enrollmentId=${enrollmentId}`);
  await sees('Under 12, evening');
  await press('Sort sessions by oldest');
  await sees('DEC 30, 2024 • 09:00');
  await seesNo('Under 12, evening');
  await press('Sort sessions by newest');
  await scrollTo('DEC 30, 2024 • 09:00');

  const plan = { playerId: aarav, enrollmentId };
  const from = `/history?${new URLSearchParams(plan)}`;
  await press('REQUEST CORRECTION');
  await page.waitForURL('/request-correction**');
  // `from` is compared as text, so the order of the keys in `plan` matters: the player first, then
  // the enrollment.
  assert.deepEqual(Object.fromEntries(new URL(page.url()).searchParams), { ...plan, from });
  await page.goBack();
  await press('VIEW MY REQUESTS');
  await page.waitForURL('/correction-requests**');
  assert.deepEqual(Object.fromEntries(new URL(page.url()).searchParams), { playerId: aarav, from });
});
