/*
 * Has an owner and a coach correct the attendance of past days, and compares the page with the
 * marks and sessions in the state. Choices are first collected on the page, then reviewed, and
 * saved together with a reason. The first test tries to lose them through a search, another date,
 * ways out of the page and a lost answer. The second covers a batch without a schedule, where the
 * times of the session have to be typed, and the days a coach may still change.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { addressOf } from '@/core/navigation/address';
import { sessionOn } from '@backend/domain/attendance';
import { batchId } from '@backend/seed/batches';
import { recordOf } from '@backend/state';
import { testApp } from '@e2e/testing/testApp';

/**
 * Wednesday afternoon; `day` is the Tuesday before it.
 */
const startsAt = '2026-03-04T17:00:00+05:30';
const day = '2026-03-03';

test('a manager mends a past day: nothing that was chosen is lost, or done twice', async (t) => {
  const { signIn, state, hang, loseAnswer } = await testApp(t, { startsAt, omitsNulls: true });
  const batch = recordOf(state.batches, batchId('deccan', 'Football group 1'));
  const params = { batchId: batch.id, sessionDate: day };
  const owner = await signIn('ownerOfTwo', addressOf({ pathname: '/partner-past-attendance', params }));
  const { page, press, sees, seesNo, fill, pullToRefresh, pressNotification, awaitAnswers } = owner;
  const row = (label: string) => page.getByRole('checkbox', { name: label, exact: true });
  const marks = () => state.attendance.filter(({ session_id }) => session_id === sessionOn(state, batch, day).id);

  const unmarked = page.getByRole('checkbox', { name: /^Mark .* present$/ });
  // `evaluateAll` doesn't wait, so the fourth row is awaited first. Without it the positions read
  // below could be empty.
  await unmarked.nth(3).waitFor();
  const [first = '', , , fourth = ''] = await unmarked.evaluateAll((all) => all.map((one) => one.ariaLabel ?? ''));
  await row(first).click();
  // Cuts the name out of the label, so 'Mark X present' becomes 'X'. The search then hides the
  // first player, whose choice has to count all the same.
  await fill('Search player name or mobile', fourth.replace(/^Mark (.*) present$/, '$1'));
  await row(first.replace('Mark', 'Undo marking')).waitFor({ state: 'hidden' });
  await row(fourth).click();
  await press('Clear player search');
  await sees('2 to add · 0 to remove');
  // Neither another date takes them along, nor a pull, a notification or a way out.
  await press('Mon 02 Mar');
  // Names another date than the open one, so following the notification would really lead away
  // from the choices.
  const url = addressOf({ pathname: '/partner-past-attendance', params: { ...params, sessionDate: '2026-03-01' } });
  for (const leave of [
    () => pullToRefresh(),
    () => pressNotification({ notificationType: 'announcement', url }),
    () => press('Go back'),
  ]) {
    await leave();
    await press('Continue editing');
  }
  await sees('2 to add · 0 to remove');

  await press('REVIEW & SAVE');
  await press('Save correction');
  // Without a reason the dialog stays.
  await fill('REASON FOR CHANGE', 'The register came late');
  loseAnswer('POST */past-attendance');
  await press('Save correction');
  await sees('Attendance updated: 2 added, 0 removed.');
  await seesNo('PENDING CHANGES');
  // The two marks were saved once, although the answer was lost and the page had to find that out.
  assert.equal(marks().length, 2);

  await row(first.replace(/^Mark (.*) present$/, 'Remove $1 from attendance')).click();
  await press('REVIEW & SAVE');
  await fill('REASON FOR CHANGE', 'The register was wrong');
  const arrive = hang('POST */past-attendance');
  // Waits from before the press, so that the request can't be missed. Only when it is out does the
  // notification lead away, in the middle of saving.
  const sent = page.waitForRequest('**/past-attendance');
  await press('Save correction');
  await sent;
  await pressNotification({ notificationType: 'announcement', url: '/notifications' });
  await page.waitForURL('/notifications');
  arrive();
  await awaitAnswers();
  await page.goBack();
  // The row has its first label again, so the removal went through while the page was left. Of two
  // marks one remains.
  await row(first).waitFor();
  assert.equal(marks().length, 1);
});

test('a coach adds the time of a session without one, within two days', async (t) => {
  const { signIn, state } = await testApp(t, { startsAt });
  const batch = recordOf(state.batches, batchId('monsoon', 'Under 16, evening'));
  // Without a schedule the batch has no times to offer, so the coach has to type them.
  batch.schedule_summary = null;
  const params = { batchId: batch.id, sessionDate: '2026-03-01' };
  const coach = await signIn('coach', addressOf({ pathname: '/partner-past-attendance', params }));
  // The first of March is three days before the fourth, one too many for a coach. The second and
  // third can still be changed.
  const locked = coach.page.getByRole('checkbox', { name: 'Imran Shaikh. Attendance cannot be changed' });
  await locked.waitFor();
  assert.ok(await locked.isDisabled());

  await coach.press('Tue 03 Mar');
  // '7:30' lacks a digit and holds the saving up until '07:30' replaces it.
  await coach.fillAll({ 'Session start time': '7:30', 'Session end time': '08:30' });
  await coach.press('Mon 02 Mar');
  // Typed times count as unsaved work even before any player is marked.
  await coach.press('Continue editing');
  await coach.page.getByRole('checkbox', { name: 'Mark Imran Shaikh present' }).click();
  await coach.press('REVIEW & SAVE');
  await coach.fill('REASON FOR CHANGE', 'Played on another ground');
  await coach.press('Save correction');
  // With half a time the dialog stays, too.
  await coach.press('Keep editing');
  await coach.fill('Session start time', '07:30');
  await coach.press('REVIEW & SAVE');
  // The reason isn't typed again. Saving needs one, so it must have been kept when the dialog was
  // closed to mend the time.
  await coach.press('Save correction');
  await coach.page.getByRole('checkbox', { name: 'Remove Imran Shaikh from attendance' }).waitFor();
  assert.equal(sessionOn(state, batch, day).starts_at, '07:30');
});
