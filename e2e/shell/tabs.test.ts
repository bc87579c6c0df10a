import assert from 'node:assert/strict';
import { test } from 'node:test';

import { academyId } from '@backend/seed/academies';
import { testApp } from '@e2e/testing/testApp';

for (const [who, tabs] of [
  ['guardian', ['Home', 'Plans', 'Events', 'Profile']],
  ['coach', ['Dashboard', 'Players', 'Attendance', 'Plans', 'More']],
  ['independentCoach', ['Home', 'Profile', 'More']],
] as const) {
  test(`the tabs of: ${who}`, async (t) => {
    const { signIn } = await testApp(t);
    const { page } = await signIn(who);
    await page.waitForURL('/home');
    const labels = await page.getByRole('tab').allTextContents();
    assert.deepEqual(
      labels.map((label) => label.replace(/^\W+/, '')),
      tabs,
    );
    for (const label of tabs.toReversed()) {
      await page.getByRole('tab', { name: label }).click();
      await page.getByRole('tab', { name: label, selected: true }).waitFor();
    }
  });
}

test('an independent coach never gets to the tabs of an academy', async (t) => {
  const { signIn } = await testApp(t);
  const coach = await signIn('independentCoach');
  await coach.page.waitForURL('/home');
  await coach.page.goto('/players');
  await coach.page.getByRole('tab', { name: 'Home', selected: true }).waitFor();
});

test('a tab keeps what it was opened for, and shows after whatever has happened behind another screen', async (t) => {
  const { signIn } = await testApp(t);
  const player = await signIn('player', '/events?sport=tennis');
  const tab = (name: string) => player.page.getByRole('tab', { name }).click();
  await player.sees('tennis');
  await tab('Plans');
  await tab('Events');
  await player.sees('tennis');
  await player.goTo('/privacy-policy');
  await player.sees('PRIVACY NOTICE');
  await player.page.evaluate('phone.returnToForeground()');
  await player.press('Go back');
  await player.sees('tennis');
});

for (const [who, start] of [
  ['owner', 'Dashboard'],
  ['closingOwner', 'ACADEMY CLOSURE'],
] as const) {
  test(`what is entered in a tab is given up after a question, where nothing is left to go back to: ${who}`, async (t) => {
    const { signIn } = await testApp(t);
    const { page, press, fill, sees, goTo } = await signIn(who);
    const tab = (name: string, selected?: boolean) => page.getByRole('tab', { name, selected });
    const goBack = () => page.evaluate('phone.goBack()');
    const answer = async (name: string) => {
      await goBack();
      await press(name);
    };
    await page.goto('/home');
    // Nobody greets an academy that is closing.
    if (who === 'owner') await press('GET STARTED');
    await tab('Plans').click();
    await press('Add Plan');
    await fill('Plan Name', 'Evening nets');
    await tab('Dashboard').click();
    await goBack();
    await tab('Plans', true).waitFor();
    await answer('Continue editing');
    const entered = page.locator('[value="Evening nets"]');
    assert.equal(await entered.count(), 1);
    await answer('Discard');
    await sees(start);
    await goTo('/plans');
    await sees('Add Plan');
    assert.equal(await entered.count(), 0);
  });
}

const monsoon = academyId('monsoon');

for (const [who, routes] of [
  [
    'guardian',
    {
      '/bookings?from=/x': '/my-plan',
      '/explore': '/search?from=/(player)/home&tab=academies',
      '/explore?sport=table-tennis&from=/history': '/search?from=/history&tab=academies&query=Table Tennis',
      '/tournaments?sport=tennis': '/events?from=/(player)/home&sport=tennis',
      '/plans': '/search?from=/(player)/home&tab=academies',
      [`/plans?academyId=${monsoon}`]: `/academy/${monsoon}?from=/(player)/home`,
    },
  ],
  [
    'owner',
    {
      '/academy-onboarding': '/home',
      '/academy-review-edit?section=license': '/register?mode=edit&step=4&from=/(coach)/home',
      '/academy-review-edit': '/register?mode=edit&step=1&from=/(coach)/home',
      '/coach-add-minor': '/players',
      '/coach-assisted-enrollment': '/players',
      '/coach-enrollment-success': '/players',
      '/coach-payment-handoff': '/plans',
      '/coach-roster': '/players',
    },
  ],
] as const) {
  test(`addresses of earlier versions lead a user on: ${who}`, async (t) => {
    const { signIn } = await testApp(t);
    const { page } = await signIn(who);
    await page.waitForURL('/home');
    for (const [retired, successor] of Object.entries(routes)) {
      await page.goto(retired);
      const arrived = () => decodeURIComponent(page.url().replace(/^.*?\d(?=\/)/, '')).replaceAll('+', ' ');
      await page.waitForURL(() => arrived() === successor).catch(() => assert.equal(arrived(), successor, retired));
    }
  });
}

test('an address of an earlier version is never behind the back button', async (t) => {
  const { signIn } = await testApp(t);
  const coach = await signIn('coach');
  await coach.page.getByRole('tab', { name: 'Attendance' }).click();
  await coach.pressNotification({ notificationType: 'announcement', url: '/coach-roster' });
  await coach.page.waitForURL('/players');
  await coach.page.goBack();
  await coach.page.waitForURL('/batches');

  const player = await signIn('player');
  await player.page.goto('/explore?from=/history');
  await player.press('Go back');
  await player.page.waitForURL('/history');
});
