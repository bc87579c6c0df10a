import { test } from 'node:test';

import { academyId } from '@backend/seed/academies';
import { planId } from '@backend/seed/plans';
import { testApp } from '@e2e/testing/testApp';

const id = planId('monsoon', 'Evening 12');
const review = `/review-plan?academyId=${academyId('monsoon')}&planId=${id}`;

test('a plan that changes while a player looks at it is reviewed again before its payment', async (t) => {
  const { signIn, state, hang } = await testApp(t);
  const plan = state.plans.find((record) => record.id === id)!;
  const player = await signIn('guardian', review);
  await player.sees('₹3,600');

  plan.price_minor = 390_000;
  const answer = hang('GET /academies/*/plans');
  await player.press('Proceed to pay');
  await player.sees('CHECKING PLAN');
  answer();
  await player.sees('The academy changed this plan price. Please review the updated amount before payment.');
  await player.sees('₹3,900');
  await player.press('total INR 3,900');
  await player.page.waitForURL(`**${review.replace('/review-plan', '/checkout')}`);
  await player.page.goBack();

  const batches = state.batches.filter(({ is_active }) => is_active);
  for (const batch of batches) batch.is_active = false;
  await player.press('Proceed to pay');
  await player.sees('Schedules are coming soon. Enrollment opens after the academy publishes an active batch.');
  await player.sees('SCHEDULES COMING SOON');
  for (const batch of batches) batch.is_active = true;
  await player.pullToRefresh();
  await player.sees('PROCEED TO PAY');

  plan.is_active = false;
  await player.press('Proceed to pay');
  await player.sees('Plan unavailable');
  await player.seesNo('TOTAL DUE');
  await player.press('Choose plan');
  await player.sees('Training Plans');
});

test('who goes back after paying is asked for no price, until the plan is looked at anew', async (t) => {
  const { signInAtHome, state } = await testApp(t);
  const [academy, football] = [academyId('deccan'), planId('deccan', 'Football Month')];
  const address = `/review-plan?academyId=${academy}&planId=${football}`;
  const { page, press, sees, seesNo, goTo } = await signInAtHome('guardian', address);
  const buy = async () => {
    await press('Proceed to pay');
    await press(/CONTINUE TO PAYMENT/);
    await page.getByRole('button', { name: 'Pay', exact: true }).click();
    await sees('PAYMENT SUCCESSFUL');
  };
  await buy();
  await page.goBack();
  await sees('Payment confirmed');
  await seesNo('TOTAL DUE');

  state.enrollments.at(-1)!.validity_changes.push({ days_delta: -31, reason: 'Monsoon' });
  await press('Go back');
  await goTo(address);
  await buy();
});

test('a review that fails keeps what it showed, and lets nobody pay until it has loaded', async (t) => {
  const { signIn, fail } = await testApp(t);
  const player = await signIn('guardian', review);
  await player.sees('₹3,600');
  const recover = fail('GET /academies/*/plans', 503, 'The server rests.');
  await player.press('Proceed to pay');
  await player.sees('The server rests.');
  await player.pullToRefresh();
  await player.sees('Could not load review');
  await player.sees('₹3,600');
  await player.page.getByRole('button', { name: 'Proceed to pay', disabled: true }).waitFor();
  recover();
  await player.press('Try again');
  await player.seesNo('Could not load review');
  await player.press('Proceed to pay');
  await player.page.waitForURL('/checkout**');

  await player.goTo('/review-plan?academyId=unknown');
  await player.sees('Invalid plan link');
});
