/*
 * Walks through the list of plans as several logins: filtering it, opening it from notifications
 * and reloading it while the backend refuses requests. The tests that disturb it make a route fail
 * with `fail`, whose returned function ends the failure again. When the failure begins matters:
 * what was loaded before it must be told apart from what could not be loaded after it. The checks
 * look at what stays on the screen, what vanishes and what `Try again` brings back.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { playerId } from '@backend/seed/players';
import { testApp } from '@e2e/testing/testApp';

test('a player finds each plan by its state and its sport, and goes on from it', async (t) => {
  const { signIn, fail } = await testApp(t);
  const player = await signIn('player', '/my-plan');
  await player.sees('Late Smash 10');
  await player.press('Pending');
  await player.sees('Complete checkout to activate all 12 sessions.');
  await player.press('Filter plans by sport');
  await player.press('Show Volleyball plans');
  await player.seesNo('Spin School');
  // The list has told already what can be said and done.
  fail('GET /payments/*', 503, 'The server rests.');
  await player.press('VIEW CASH REQUEST');
  await player.sees('The server rests.');
  await player.sees(/^Pay ₹1,600 directly to/);
  await player.sees('WITHDRAW REQUEST');
  await player.page.waitForURL('/enrollment-success**');
  const { paymentOutcome, amountMinor, planName } = Object.fromEntries(new URL(player.page.url()).searchParams);
  // `amountMinor` counts hundredths of a rupee: 160000 is the ₹1,600 seen above. The address
  // carries these values, so they are at hand while the payment itself can't be read.
  assert.deepEqual([paymentOutcome, amountMinor, planName], ['cash_pending', '160000', 'Low Tide 8']);
  await player.page.goBack();

  await player.press('History');
  await player.sees('No Volleyball plan history yet');
  await player.press('FIND A NEW PLAN');
  await player.page.waitForURL('/search**');
});

test('each opening of the tab with a filter applies it, and a return to it leaves what was chosen', async (t) => {
  const { signIn } = await testApp(t);
  const player = await signIn('player', '/my-plan');
  await player.sees('Late Smash 10');
  // Both notifications have the same address and differ in `time`. The second comes after a switch
  // to History, so it must bring the pending plans back although its address is not new.
  for (const time of [1, 2]) {
    await player.pressNotification({ notificationType: 'announcement', time, url: '/my-plan?filter=pending' });
    await player.sees('Spin School');
    await player.press('History');
    await player.sees('First Serve 6');
  }
  await player.page.getByRole('tab', { name: 'Home' }).click();
  await player.page.getByRole('tab', { name: 'Plans' }).click();
  // A plan of the history still shows, so coming back to the tab did not apply `filter=pending`
  // once more.
  await player.sees('First Serve 6');
});

test('nobody is taken for a login without players whose sign-in has not heard of them', async (t) => {
  const { signIn, fail, state } = await testApp(t);
  // The failure begins before the sign-in, so the app has had no chance to learn the login's
  // players.
  const recover = fail('GET /players/me', 503, 'The server rests.');
  const guardian = await signIn('guardian', '/my-plan');
  await guardian.sees('Could not load plans');
  const { id } = state.payments.find(({ player_id }) => player_id === playerId('Aarav Iyer'))!;
  await guardian.goTo(`/enrollment-success?paymentId=${id}`);
  await guardian.sees('Could not check payment');
  await guardian.seesNo('PAYMENT FAILED');
  recover();
  await guardian.press('Try again');
  await guardian.sees('PAYMENT SUCCESSFUL');
});

test('plans stay in sight when a reload fails', async (t) => {
  const { signIn, fail } = await testApp(t);
  const player = await signIn('guardian', '/my-plan');
  await player.sees('Evening 12');
  const recover = fail('GET /players/*/history', 503, 'The server rests.');
  await player.pullToRefresh();
  await player.sees('Could not load plans');
  await player.sees('Evening 12');
  recover();
  await player.press('Try again');
  await player.seesNo('Could not load plans');
});

test('the plans are those of the active player, also when the new ones fail to load', async (t) => {
  const { signIn, fail } = await testApp(t);
  const { sees, seesNo, press, goTo, page } = await signIn('mother', '/my-plan');
  await sees('Late Smash 10');
  // The first player's plans are loaded by now, so the failure hits the load for the player chosen
  // next. Plans left over from the first one would then show under the wrong name.
  const recover = fail('GET /players/*/history', 503, 'The server rests.');
  await goTo('/add-player');
  await press('Use: Zara Kapoor');
  await page.getByRole('tab', { name: 'Plans' }).click();
  await sees('The server rests.');
  await seesNo('Late Smash 10');
  recover();
  await press('Try again');
  await sees('Weekend 8');
});
