import assert from 'node:assert/strict';
import { test } from 'node:test';

import { academyId } from '@backend/seed/academies';
import { batchId } from '@backend/seed/batches';
import { planId } from '@backend/seed/plans';
import { testApp } from '@e2e/testing/testApp';

const monsoon = academyId('monsoon');
const deccan = academyId('deccan');

test('a player chooses a plan on the page of an academy, and goes on with it', async (t) => {
  const { signIn, requests } = await testApp(t);
  const player = await signIn('guardian', `/academy/${monsoon}?section=plans`);
  await player.sees('Kavya Nair');
  const plans = await player.page.getByText('Training Plans').elementHandle();
  await player.page.waitForFunction((title) => Math.abs(title.getBoundingClientRect().top - 12) < 2, plans);
  await player.press('Expand available batches');
  await player.sees('5:00 PM – 6:15 PM');
  const asked = requests
    .filter(({ path }) => path.startsWith('/academies/') && path !== '/academies/home')
    .map(({ path, query }) => path + JSON.stringify(query));
  assert.deepEqual([asked.length, new Set(asked).size], [4, 4]);

  await player.page
    .getByRole('button', { name: /^Evening 12|Evening 12/ })
    .first()
    .click();
  await player.sees('Selected plan');
  await player.press('Enroll now');
  await player.page.waitForURL('/review-plan**');
  const { searchParams } = new URL(player.page.url());
  assert.deepEqual(Object.fromEntries(searchParams), {
    academyId: monsoon,
    planId: planId('monsoon', 'Evening 12'),
    from: `/academy/${monsoon}?sport=Football`,
  });
  await player.page.goBack();
  await player.sees('Selected plan');
});

test('an academy of several sports shows the plans and batches of one, and pages through dozens', async (t) => {
  const { open, requests } = await testApp(t);
  const visitor = await open('player', `/academy/${deccan}?sport=cricket`);
  await visitor.sees('Nets and Matches');
  await visitor.seesNo('Football Month');
  await visitor.press('Show Football batches and plans');
  await visitor.sees('Football Month');
  await visitor.press('Select plan');
  await visitor.sees('Sign in to enroll');
  await visitor.press('Show Cricket batches and plans');
  await visitor.seesNo('Sign in to enroll');

  await visitor.press('Expand available batches');
  await visitor.press('VIEW ALL BATCHES');
  await visitor.sees('OPEN TO ELIGIBLE PLANS');
  await visitor.scrollTo('Cricket group 20');
  await visitor.press('LOAD MORE BATCHES');
  await visitor.scrollTo('Cricket group 30');
  await visitor.seesNo('LOAD MORE BATCHES');

  await visitor.press('View Cricket group 30 batch details');
  await visitor.sees('OPEN ACCESS');
  await visitor.press('Go back');
  await visitor.sees('Cricket group 30');
  const pages = requests
    .filter(({ query }) => query.page_size === '20')
    .map(({ query }) => `${query.sport_type} ${query.page}`);
  assert.deepEqual(pages, ['Cricket 1', 'Cricket 2']);
});

test('a batch tells a player how it stands to the own plan, and a vanished one leads to the academy', async (t) => {
  const { signIn, state, open, fail, tolerate } = await testApp(t);
  tolerate('status of 404');
  const batch = `/academy/${monsoon}/batch/${batchId('monsoon', 'Under 12, evening')}`;
  const player = await signIn('guardian', batch);
  await player.sees('YOUR ASSIGNED BATCH');
  await player.press('VIEW MY PLAN');
  await player.page.waitForURL('/plan-details**');
  const { enrollments } = state;
  state.enrollments = [];
  await player.press('Go back');
  await player.sees('ACTIVE FOOTBALL PLAN REQUIRED');
  state.enrollments = enrollments;
  await player.press('VIEW FOOTBALL PLANS');
  await player.sees('Training Plans');
  fail('GET /players/*/history');
  // The page still scrolls to its plans, away from its arrow.
  await player.page.goBack();
  await player.sees('ACADEMY ASSIGNMENT REQUIRED');

  const visitor = await open('partner', batch);
  await visitor.sees('ACADEMY ASSIGNMENT REQUIRED');
  state.batches = [];
  await visitor.page.reload();
  await visitor.sees('Batch no longer available');
  await visitor.press('View academy');
  await visitor.sees('MONSOON FOOTBALL ACADEMY');
});

test('an academy that is slow, out of reach or unknown says so', async (t) => {
  const { open, fail, hang, tolerate } = await testApp(t);
  const answer = hang('GET /academies/*/plans');
  const visitor = await open('player', `/academy/${monsoon}`);
  await visitor.sees('ACADEMY');
  assert.equal(await visitor.page.getByText('No active plans').count(), 0);
  answer();
  await visitor.sees('3 active plans');
  const recover = fail('GET /academies/*/ratings', 503, 'The server rests.');
  await visitor.pullToRefresh();
  await visitor.sees('The server rests.');
  recover();
  await visitor.press('Try again');
  await visitor.sees('3 active plans');

  tolerate('status of 404');
  await visitor.page.goto(`/academy/${academyId('risingPalm')}`);
  await visitor.sees('This academy is not available.');
});
