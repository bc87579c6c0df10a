/*
 * Exercises the attendance list of a batch with failed, lost, late and repeated requests, and with
 * two phones that don't know of each other's marks. A button's label tells the state of a player:
 * 'Mark … present' before, 'Undo …' after, and the tests wait for it before they look at the
 * stored marks. The state is also changed directly, to stand in for a colleague on another phone.
 * The later tests cover long lists, players with two plans, a list that has become a day old, and
 * details that arrive late.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { attendanceRoster } from '@backend/domain/attendanceRosters';
import { batchId } from '@backend/seed/batches';
import { planId } from '@backend/seed/plans';
import { playerId } from '@backend/seed/players';
import { recordOf } from '@backend/state';
import { testApp } from '@e2e/testing/testApp';

const day = '2026-03-04';
/**
 * 17:00 at this offset is 11:30 UTC, still on the same date.
 */
const startsAt = `${day}T17:00:00+05:30`;

test('every mark counts once, with two phones and a network that loses answers', async (t) => {
  const { signIn, state, fail, loseAnswer, tolerate } = await testApp(t, { startsAt, omitsNulls: true });
  tolerate('status of 409');
  tolerate('status of 404');
  const openList = async (who: 'coach' | 'owner') => {
    const person = await signIn(who, '/batches');
    await person.press('Open attendance of Under 16, evening');
    await person.sees('Zoya Sheikh');
    return person;
  };
  const coach = await openList('coach');
  const owner = await openList('owner');
  // A mark names a plan and not a player, so the player's plans are collected first, and marks on
  // any of them count. The times are compared as text, which sorts rightly as long as `created_at`
  // has the form of `toISOString`, like '2026-03-04T11:30:00.000Z'.
  const marksToday = (name: string) => {
    const plans = state.enrollments.filter(({ player_id }) => player_id === playerId(name)).map(({ id }) => id);
    const marks = state.attendance.filter(({ enrollment_id }) => plans.includes(enrollment_id));
    return marks.filter(({ created_at }) => created_at >= new Date(startsAt).toISOString()).length;
  };
  const isMarked = ({ page }: typeof coach, name: string) =>
    page.getByRole('button', { name: `Undo ${name}` }).waitFor();
  // Waits for the label to turn back, so that the next step doesn't run ahead of the deletion.
  const undo = async ({ press, page }: typeof coach, name: string) => {
    await press(`Undo ${name}`);
    await press('Undo check-in');
    await page.getByRole('button', { name: `Mark ${name} present` }).waitFor();
  };

  // Three presses, one after the other, and nobody waits for an answer.
  const recover = fail('POST /attendance', 503, 'Try again later.');
  await coach.press('Mark Zoya Sheikh present');
  await coach.sees('Not confirmed yet');
  recover();
  // Zoya is pressed again because her first press failed. With Imran and Ishita that makes three
  // present.
  for (const name of ['Imran Shaikh', 'Ishita Banerjee', 'Zoya Sheikh']) await coach.press(`Mark ${name} present`);
  await coach.page.getByLabel('3 present today').waitFor();
  await isMarked(coach, 'Zoya Sheikh');

  // The other phone doesn't know of it yet.
  await owner.press('Mark Imran Shaikh present');
  await isMarked(owner, 'Imran Shaikh');
  assert.equal(marksToday('Imran Shaikh'), 1);

  loseAnswer('POST /attendance');
  await owner.press('Mark Aditya Vaidya present');
  await isMarked(owner, 'Aditya Vaidya');
  assert.equal(marksToday('Aditya Vaidya'), 1);

  await undo(coach, 'Imran Shaikh');
  // The coach has removed this mark already, and the owner's list still shows it. Undoing it a
  // second time must end in the same way, not in an error.
  await undo(owner, 'Imran Shaikh');
  assert.equal(marksToday('Imran Shaikh'), 0);
});

test('whoever was pressed is marked, or named until that has happened', async (t) => {
  const { signIn, state, fail, loseAnswer, delay, tolerate } = await testApp(t, { startsAt });
  tolerate('status of 404');
  const coach = await signIn('coach', '/batches');
  const { page, press, sees } = coach;
  const openList = () => press('Open attendance of Under 16, evening');
  // The notice is found by its role and text, so that names can be looked for within it and not in
  // the rows of the list.
  const failed = page.getByRole('status').filter({ hasText: 'Not confirmed yet' });
  const isMarked = (name: string) => page.getByRole('button', { name: `Undo ${name}` }).waitFor();
  await openList();

  const recover = fail('POST /attendance', 503, 'The server rests.');
  await press('Mark Zoya Sheikh present');
  await sees('Zoya Sheikh: The server rests.');
  await press('Mark Imran Shaikh present');
  // A second failure joins the first in one notice, with the names in the order in which they were
  // pressed.
  await failed.getByText('Zoya Sheikh, Imran Shaikh: The server rests.').waitFor();
  await press('Go back');
  // Leaving gives up the marks that were never confirmed, so a dialog names the players once more.
  await page
    .getByRole('alertdialog', { name: 'Attendance not confirmed' })
    .getByText('Zoya Sheikh, Imran Shaikh')
    .waitFor();
  await press('OK');

  await openList();
  await press('Mark Zoya Sheikh present');
  await failed.waitFor();
  recover();
  await press('Try again');
  await isMarked('Zoya Sheikh');
  // Once the repeated mark is confirmed, the notice must be gone from the page altogether.
  await failed.waitFor({ state: 'detached' });

  // The answer gets lost, and the mark is gone all the same.
  loseAnswer('DELETE /attendance/*');
  await press('Undo Zoya Sheikh');
  await press('Undo check-in');
  await sees('Attendance removed for Zoya Sheikh.');

  // Another phone has taken the mark back meanwhile, and made a new one.
  await press('Mark Zoya Sheikh present');
  await isMarked('Zoya Sheikh');
  // The newest mark is Zoya's, because her button was awaited just before. It is put back under a
  // new id, so the id that the page wants to delete no longer exists.
  const mark = state.attendance.at(-1)!;
  state.attendance = [...state.attendance.slice(0, -1), { ...mark, id: state.newId() }];
  await press('Undo Zoya Sheikh');
  await press('Undo check-in');
  await sees('Zoya Sheikh has been marked present again meanwhile.');
  await isMarked('Zoya Sheikh');

  // Who goes back at once finds the last mark there, too.
  delay('POST /attendance', 1000);
  await press('Mark Imran Shaikh present');
  await press('Go back');
  await page.waitForURL('/batches');
  // Zoya and Imran make two. Imran's mark was still under way when the coach left, and must be
  // counted nevertheless.
  await sees(/^2 players$/);
});

test('a long list can be searched while it loads, and ends with everyone in it', async (t) => {
  const { signIn, state, delay } = await testApp(t, { startsAt });
  const owner = await signIn('ownerOfTwo', '/batches');
  await owner.press(/^Open attendance of Cricket group 1$/);
  const search = (text: string) => owner.fill('Search player name or mobile', text);
  const more = owner.page.getByRole('button', { name: /^LOAD MORE/ });
  const rows = owner.page.getByRole('button', { name: /^Mark .* present$/ });

  await more.waitFor();
  // Slows the next page down, so that it is still on its way when the search begins. Its rows must
  // not end up among those that were found.
  delay('GET */attendance-roster', 300);
  await more.click();
  await search('Zaveri');
  // Advait belongs to the list without a search. The rows are read only after he has gone, or they
  // could still be the old ones.
  await owner.seesNo(/^Advait/);
  await rows.first().waitFor();
  const found = await rows.evaluateAll((all) => all.map((one) => one.getAttribute('aria-label')));
  // `every` is true for an empty list, hence the check of the length. The labels that were found
  // serve as the message if this fails.
  assert.ok(found.length > 0 && found.every((label) => label?.includes('Zaveri')), String(found));
  assert.equal(new Set(found).size, found.length);

  await search('');
  await owner.press('Minors');
  const batch = batchId('deccan', 'Cricket group 1');
  const session = state.sessions.findLast(({ batch_id, session_date }) => batch_id === batch && session_date === day)!;
  const names = attendanceRoster(state, batch, session.id, {}).map(({ player_name }) => player_name);
  // Makes sure that the list is long; a short one would pass without ever loading more.
  assert.ok(names.length > 50);
  await more.waitFor();
  // `isVisible` answers at once, so each round ends only when the old label and the sign of
  // loading are gone. Otherwise the loop might stop too early or press twice for one page.
  while (await more.isVisible()) {
    const label = (await more.textContent())!;
    // The rows that are drawn on the way there would move it from under the press.
    await owner.scrollTo(label);
    await more.click();
    await owner.seesNo(label);
    await owner.seesNo('LOADING…');
  }
  // A negative distance scrolls up, far enough to reach the top. The names are then sought from
  // there in the order of the roster.
  await owner.page.mouse.wheel(0, -100_000);
  for (const name of names) {
    await owner.scrollTo(name);
    // Finds a missing player as well as one listed twice, which can happen where two pages meet.
    // It needs names that are unique in this batch.
    assert.equal(await owner.page.getByText(name, { exact: true }).count(), 1, name);
  }
});

test('a player with two plans is marked once, also where the list shows only one of them', async (t) => {
  const { signIn, state } = await testApp(t, { startsAt });
  const plans = state.enrollments.filter(
    ({ player_id, assigned_batch_id }) =>
      player_id === playerId('Zoya Sheikh') && assigned_batch_id === batchId('monsoon', 'Under 16, evening'),
  );
  const [plan] = plans;
  // A second plan for the same player in the same batch, differing in its template. It gets a
  // payment of its own below, copied from that of the first plan.
  const second = { ...plan!, id: state.newId(), plan_template_id: planId('monsoon', 'Match Fit 24') };
  state.enrollments.push(second);
  const payment = state.payments.find(({ purchase_id }) => purchase_id === plan!.id)!;
  state.payments.push({ ...payment, id: state.newId(), purchase_id: second.id });

  const coach = await signIn('coach', '/batches');
  await coach.press('Open attendance of Under 16, evening');
  await coach.press('Mark Zoya Sheikh present');
  await coach.page.getByRole('button', { name: 'Undo Zoya Sheikh' }).waitFor();
  // Taken after the first mark, so every later comparison means that no further one was added.
  const count = state.attendance.length;
  const mark = state.attendance.at(-1)!;
  // Fits the second plan by its name, so the list shows that row alone, without the mark on the
  // other plan. Pressing it must not store another mark.
  await coach.fill('Search player name or mobile', 'Match Fit');
  await coach.press('Mark Zoya Sheikh present');
  await coach.sees('Zoya Sheikh marked present.');
  await coach.press('Clear player search');
  await coach.page.getByRole('button', { name: 'Undo Zoya Sheikh' }).waitFor();
  await coach.page.getByLabel('1 present today').waitFor();
  assert.equal(state.attendance.length, count);

  // A colleague marks the other plan, of which this list doesn't know yet.
  await coach.press('Undo Zoya Sheikh');
  await coach.press('Undo check-in');
  await coach.sees('Attendance removed for Zoya Sheikh.');
  // Undoing left one mark fewer than `count`, and this one makes up for it. The press that follows
  // must therefore add none.
  state.attendance.push({ ...mark, id: state.newId(), enrollment_id: second.id });
  await coach.press('Mark Zoya Sheikh present');
  await coach.page.getByRole('button', { name: 'Undo Zoya Sheikh' }).waitFor();
  assert.equal(state.attendance.length, count);
});

test('the list of yesterday takes no marks', async (t) => {
  const { signIn, clock } = await testApp(t, { startsAt });
  const coach = await signIn('coach', '/batches');
  await coach.press('Open attendance of Under 16, evening');
  await coach.sees('Zoya Sheikh');
  clock.advance({ days: 1 });
  // The backend and the browser have clocks of their own, and both must move by a day: 24 × 60 ×
  // 60 × 1000 = 86,400,000 milliseconds.
  await coach.page.clock.fastForward(86_400_000);
  await coach.sees('This session was on Wednesday, 4 Mar');
  assert.equal(await coach.page.getByRole('button', { name: /^Mark .* present$/ }).count(), 0);
  await coach.press('Open today');
  await coach.sees('Thu, 5 Mar');
});

test('the players show whether or not the batch’s name and the number of marks arrive', async (t) => {
  const { signIn, state, hang, fail } = await testApp(t, { startsAt });
  const coach = await signIn('coach', '/batches');
  const { page, press, sees, pullToRefresh } = coach;
  await sees('Under 16, evening');
  // Lets the requests of the batches page finish, so that those held from here on belong to the
  // attendance list.
  await coach.awaitAnswers();
  const nameBatch = hang('GET */batches');
  const countMarks = hang('GET */attendance');
  await press('Open attendance of Under 16, evening');
  await press('Mark Zoya Sheikh present');
  await page.getByRole('button', { name: 'Undo Zoya Sheikh' }).waitFor();
  // Renamed while the answer is held. The new name can't come from the page before, so seeing it
  // proves that the late answer was used.
  recordOf(state.batches, batchId('monsoon', 'Under 16, evening')).name = 'Under 16, floodlit';
  nameBatch();
  countMarks();
  await sees('Under 16, floodlit');
  await page.getByLabel('1 present today').waitFor();

  // This failure is never lifted. The name that is known already has to stay, the mark too, and no
  // error may show for what is only a detail of the list.
  fail('GET */batches', 503, 'Nobody knows the batches.');
  await pullToRefresh();
  await coach.awaitAnswers();
  await sees('Under 16, floodlit');
  await page.getByRole('button', { name: 'Undo Zoya Sheikh' }).waitFor();
  await coach.seesNo('Nobody knows the batches.');
});
