/*
 * Follows a correction request from the side of the player's guardian: filling in the form,
 * getting through failed and lost answers, withdrawing, and opening a request from a notification.
 * `fillIn` works through the page, while `requestCorrection` puts a request straight into the
 * state where a test needs one beforehand. `planOf` supplies the ids for both ways, and
 * `requestsOf` counts what was stored in the end.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { requestCorrection } from '@backend/domain/attendanceCorrections';
import { batchId } from '@backend/seed/batches';
import { playerId } from '@backend/seed/players';
import { type State } from '@backend/state';
import { type Person } from '@e2e/testing/person';
import { testApp } from '@e2e/testing/testApp';

/**
 * This is 04:30 UTC on the same day. The sessions that are asked about, on 1, 3 and 4 March, all
 * lie before it.
 */
const startsAt = '2026-03-05T10:00:00+05:30';

/** The newest plan of a player. */
function planOf(state: State, name: string) {
  const player_id = playerId(name);
  // The newest is the last in the array, so this holds as long as plans are appended. The result
  // has the field names of a request and can be spread into one.
  const { id } = state.enrollments.findLast((one) => one.player_id === player_id)!;
  return { player_id, enrollment_id: id };
}

const requestsOf = (state: State, name: string) =>
  state.attendanceCorrections.filter(({ player_id }) => player_id === playerId(name));

async function fillIn({ press, fill }: Person, { batch, day, note }: Record<'batch' | 'day' | 'note', string>) {
  await press('Select issue category');
  await press('Has not Marked Attendance');
  // Eight digits, day first: '04032026' shows as 04/03/2026, the fourth of March.
  await fill('Date of session', day);
  await press('Select batch or academy');
  await press(batch);
  await fill('Description of discrepancy', note);
}

test('a request is sent once, with all that was typed, and can be withdrawn', async (t) => {
  const { signIn, state, fail, loseAnswer } = await testApp(t, { startsAt });
  const { enrollment_id: enrollmentId } = planOf(state, 'Aarav Iyer');
  const recoverBatches = fail('GET /academies/*/batches', 503, 'Try again later.');
  const guardian = await signIn('guardian', `/request-correction?enrollmentId=${enrollmentId}`);
  const { press, sees, seesNo, page } = guardian;
  const description = page.getByLabel('Description of discrepancy');

  await sees('Try again later.');
  await description.fill('He was there');
  recoverBatches();
  await guardian.pullToRefresh();
  await seesNo('Try again later.');
  // Only the description is filled in so far, so the form has to refuse.
  await press('SUBMIT REQUEST');
  await sees('Please complete all fields before submitting.');
  await fillIn(guardian, { batch: 'Sunday match', day: '04032026', note: 'He was there, and scored.' });

  const recover = fail('POST /attendance-corrections', 503, 'The academy is asleep.');
  await press('SUBMIT REQUEST');
  await sees('The academy is asleep.');
  await guardian.pressHastily('BACK TO FORM');
  await press('BACK TO FORM');
  // After a failed attempt the form must come back with what was typed.
  assert.equal(await description.inputValue(), 'He was there, and scored.');
  await press('Go back');
  await press('Continue editing');
  await press('SUBMIT REQUEST');
  await sees('SUBMISSION FAILED');
  recover();
  // The failure ends first, and then the answer to the retry gets lost: the academy has the
  // request, but the page isn't told.
  loseAnswer('POST /attendance-corrections');
  await press('RETRY SUBMISSION');
  await sees('04/03/2026');
  // One request in spite of the lost answer. This counts all of Aarav's requests, so he must start
  // without any.
  assert.equal(requestsOf(state, 'Aarav Iyer').length, 1);

  await press('VIEW ALL REQUESTS');
  await press('View Attendance Not Marked request');
  await press('WITHDRAW REQUEST');
  loseAnswer('POST */withdraw');
  // Anchored, so that it fits the button of the confirmation and not 'WITHDRAW REQUEST'.
  await press(/^Withdraw$/);
  await guardian.readsAlert('The academy will no longer review this correction request.');
  await sees('You withdrew this request before it was reviewed.');
  await press('Go back');
  await press('Pending');
  await sees('No pending requests');
});

test('a second request for the same session is refused, and nothing typed is lost', async (t) => {
  const { signIn, state, tolerate } = await testApp(t, { startsAt });
  tolerate('status of 409');
  const plan = planOf(state, 'Aarav Iyer');
  // The same plan, batch and day as in the form below, but another category. The refusal must
  // therefore depend on the session and not on the kind of complaint.
  requestCorrection(state, {
    ...plan,
    batch_id: batchId('monsoon', 'Sunday match'),
    session_date: '2026-03-04',
    issue_category: 'marked_incorrect_attendance',
    description: 'He was ill.',
  });
  const guardian = await signIn('guardian', `/request-correction?enrollmentId=${plan.enrollment_id}`);
  await fillIn(guardian, { batch: 'Sunday match', day: '04032026', note: 'He was there.' });
  await guardian.press('SUBMIT REQUEST');
  await guardian.sees('The academy is already reviewing a request for this session.');
  await guardian.press('BACK TO FORM');
  // Only the date is typed anew. Since the form refuses empty fields, a successful submission
  // shows that the category, batch and note were kept.
  await guardian.fill('Date of session', '03032026');
  await guardian.press('SUBMIT REQUEST');
  await guardian.sees('REQUEST SUBMITTED');
  assert.equal(requestsOf(state, 'Aarav Iyer').length, 2);
});

test("a notification opens the request of any of the login's players, and nobody else's", async (t) => {
  const { signIn, state } = await testApp(t, { startsAt });
  const { id } = requestCorrection(state, {
    ...planOf(state, 'Zara Kapoor'),
    batch_id: batchId('monsoon', 'Sunday match'),
    session_date: '2026-03-01',
    issue_category: 'marked_incorrect_attendance',
    description: 'She was at a wedding.',
  });
  // The notification is the same each time but for the id, so the two outcomes below depend on
  // whose request it names.
  const about = (requestId: string) => ({
    notificationType: 'attendance_correction_update',
    relatedEntityType: 'attendance_correction_request',
    relatedEntityId: requestId,
  });
  const mother = await signIn('mother');
  await mother.pressNotification(about(id));
  await mother.sees('She was at a wedding.');
  await mother.sees('Zara Kapoor');
  // Zoya isn't a player of this login. The request exists, yet the page must say that it could not
  // be found.
  await mother.pressNotification(about(requestsOf(state, 'Zoya Sheikh')[0]!.id));
  await mother.sees('This correction request could not be found.');
});
