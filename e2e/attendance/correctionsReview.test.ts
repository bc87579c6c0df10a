/*
 * Shows the academy's side of attendance corrections: approving, rejecting and searching requests,
 * and what the guardian sees of it. `requestOn` puts requests for Aarav into the state, and
 * `decide` presses a decision and its confirmation on the page. The tests also change the state
 * while a page is open, so that a page has to cope with a request that was settled elsewhere.
 * Balances are computed from the state and not read off the page alone.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { requestCorrection } from '@backend/domain/attendanceCorrections';
import { academyEnrollment } from '@backend/domain/enrollments';
import { academyId } from '@backend/seed/academies';
import { batchId } from '@backend/seed/batches';
import { playerId } from '@backend/seed/players';
import { recordOf, type State } from '@backend/state';
import { type Person } from '@e2e/testing/person';
import { testApp } from '@e2e/testing/testApp';

/**
 * Later than days 1 to 4 of the month, for which the tests make requests.
 */
const startsAt = '2026-03-05T10:00:00+05:30';

/** Aarav, whose guardian has a phone, was missed on one day of the month, or marked by mistake. */
function requestOn(state: State, day: number, mark: 'missing' | 'wrong' = 'missing') {
  const player_id = playerId('Aarav Iyer');
  // `padStart` turns day 4 into '2026-03-04'. The tests treat the result as the stored record
  // itself: they set its `status` and expect the pages to show it.
  return requestCorrection(state, {
    player_id,
    enrollment_id: state.enrollments.findLast((one) => one.player_id === player_id)!.id,
    batch_id: batchId('monsoon', 'Sunday match'),
    session_date: `2026-03-${String(day).padStart(2, '0')}`,
    issue_category: mark === 'wrong' ? 'marked_incorrect_attendance' : 'attendance_not_marked',
    description: `About day ${day}.`,
  });
}

/**
 * The first button is in capitals, the one that confirms is not: 'Approve' presses 'APPROVE' and
 * then /^Approve$/. The anchors keep longer labels out.
 */
const decide = async ({ press }: Person, decision: 'Approve' | 'Reject') => {
  await press(decision.toUpperCase());
  await press(new RegExp(`^${decision}$`));
};

test('a request changes the plan once, and both phones follow it', async (t) => {
  const { signIn, state, loseAnswer, tolerate } = await testApp(t, { startsAt });
  tolerate('status of 409');
  const missing = requestOn(state, 4);
  const enrollment = recordOf(state.enrollments, missing.enrollment_id);
  // Computed anew at each call, so it follows the decisions, while `before` keeps the value from
  // before the first one.
  const balance = () => academyEnrollment(state, enrollment).remaining_sessions;
  const before = balance();

  const owner = await signIn('owner', '/notifications');
  await owner.press(/Aarav Iyer asks for a correction/);
  await owner.sees('About day 4.');
  const guardian = await signIn('guardian', `/correction-request-detail?requestId=${missing.id}`);
  await guardian.sees('AWAITING ACADEMY REVIEW');
  // The approval takes effect although its answer is lost. The balance may fall by one only,
  // however the page finds out.
  loseAnswer('POST */approve');
  await decide(owner, 'Approve');
  await owner.sees('Attendance was added and the plan balance was updated.');
  await owner.sees('No additional note was added.');
  assert.equal(balance(), before - 1);

  // The guardian's phone doesn't know of it yet.
  await guardian.press('WITHDRAW REQUEST');
  // The approval stands: withdrawing too late must show the decision instead of cancelling the
  // request.
  await guardian.press(/^Withdraw$/);
  await guardian.sees('The academy approved this correction.');
  await guardian.goTo(`/plan-details?enrollmentId=${enrollment.id}`);
  await guardian.page.getByRole('img', { name: `${before - 1} of 12 plan sessions remaining` }).waitFor();

  // The opposite complaint about the same day. The first approval has added an attendance for day
  // 4, so now there is one to remove, and its session goes back to the plan.
  const wrong = requestOn(state, 4, 'wrong');
  await owner.goTo(`/partner-correction-detail?requestId=${wrong.id}`);
  await owner.sees('The attendance record will be removed and one session restored to the player.');
  await decide(owner, 'Approve');
  await owner.sees('The attendance was removed and one session was restored.');
  assert.equal(balance(), before);
});

test('a rejection needs a reason, which is kept until the player has it', async (t) => {
  const { signIn, state, fail, tolerate } = await testApp(t, { startsAt });
  tolerate('status of 409');
  requestOn(state, 3);
  const withdrawn = requestOn(state, 4);
  const coach = await signIn('coach', '/partner-corrections');
  const { press, sees, page } = coach;
  const note = page.getByLabel('Review note');
  // Both requests are Aarav's, so only the date tells their rows apart.
  await press(/Aarav Iyer.*04 Mar 2026/);
  await sees('About day 4.');
  // Settles the request behind the open page, which still offers to approve it.
  withdrawn.status = 'cancelled';
  await decide(coach, 'Approve');
  await coach.readsAlert('This request has been settled already.');
  await sees('CANCELLED');
  await press('Go back');

  await press(/Aarav Iyer.*03 Mar 2026/);
  await press('REJECT');
  await sees('Add a short reason before rejecting this request.');
  await note.fill('Nobody trained that day.');
  // The note has to survive a failed attempt and an attempt to leave, because the second rejection
  // below sends it without typing it again.
  const recover = fail('POST */reject', 503, 'Try again later.');
  await decide(coach, 'Reject');
  await coach.readsAlert('Try again later.');
  assert.equal(await note.inputValue(), 'Nobody trained that day.');
  recover();
  await press('Go back');
  await press('Continue editing');
  await decide(coach, 'Reject');
  await sees('The player has been notified of your decision.');

  const guardian = await signIn('guardian', '/notifications');
  await guardian.press(/Your correction was rejected/);
  await guardian.sees('Nobody trained that day.');
  await guardian.sees(/^Reviewed by Vikram Salunkhe/);
});

test("an academy finds one request among a hundred, and none of another academy's", async (t) => {
  const { signIn, state, tolerate } = await testApp(t, { startsAt });
  tolerate('status of 404');
  // Takes the academy's existing requests out of the pending ones, so that the request for day 2
  // is the one to be found.
  for (const request of state.attendanceCorrections) {
    if (request.academy_id === academyId('monsoon')) request.status = 'rejected';
  }
  // Each is approved before the next is made, so no two requests for this one session are open at
  // the same time.
  for (let count = 0; count < 100; count += 1) requestOn(state, 1).status = 'approved';
  requestOn(state, 2);
  const owner = await signIn('owner', '/partner-corrections');
  await owner.sees('02 Mar 2026 • Sunday match');
  await owner.press('Approved');
  // The batch is called 'Sunday match', so the search must ignore capitals as well as the spaces
  // around the text.
  await owner.fill('Search player, batch, or plan', ' SUNDAY ');
  await owner.sees('01 Mar 2026 • Sunday match');
  await owner.fill('Search player, batch, or plan', 'Nobody');
  await owner.sees('No matching requests');

  const ownerOfTwo = await signIn('ownerOfTwo', '/partner-corrections');
  await ownerOfTwo.sees('No correction requests');
  // The first stored request must belong to another academy for this to prove anything. Knowing
  // its id isn't enough to open it.
  await ownerOfTwo.goTo(`/partner-correction-detail?requestId=${state.attendanceCorrections[0]!.id}`);
  await ownerOfTwo.sees('Could not load request');
});
