import assert from 'node:assert/strict';
import { test } from 'node:test';

import { academyId } from '@backend/seed/academies';
import { testApp } from '@e2e/testing/testApp';

test("no academy's numbers are ever shown under the name of another one", async (t) => {
  const { signIn, hang } = await testApp(t);
  const owner = await signIn('ownerOfTwo');
  await owner.press('Get started');
  const revenue = /^₹[1-9]/;
  const change = async (from: string, to: string) => {
    await owner.press(new RegExp(`^Current academy ${from}`));
    await owner.press(new RegExp(`^${to}`));
    await owner.page.getByRole('button', { name: new RegExp(`^Current academy ${to}`) }).waitFor();
  };
  await owner.sees(revenue);

  const answerHoopyard = hang(`GET *${academyId('hoopyard')}*`);
  await change('Deccan', 'Hoopyard');
  await owner.seesNo(revenue);
  await owner.sees('Not loaded');
  await owner.seesNo('₹0');

  const answerDeccan = hang(`GET *${academyId('deccan')}*`);
  await change('Hoopyard', 'Deccan');
  await change('Deccan', 'Hoopyard');
  answerHoopyard();
  await owner.press('Get started');
  answerDeccan();
  await owner.page.waitForTimeout(300);
  await owner.seesNo(revenue);
  await owner.sees('₹0');
});

test('an owner hears once of each decision on the application, whatever the session still says', async (t) => {
  const { signIn, state } = await testApp(t);
  const owner = await signIn('owner');
  const { page, press, sees, seesNo } = owner;
  const leaveAndReturn = async () => {
    await page.getByRole('tab', { name: 'More' }).click();
    await page.getByRole('tab', { name: 'Dashboard' }).click();
  };
  await sees('Monsoon Football Academy is now an official Kevrando academy.');
  await press('Get started');
  await seesNo("YOU'RE LIVE!");
  await page.reload();
  await sees('Live Operations');
  await page.waitForTimeout(300);
  await seesNo("YOU'RE LIVE!");

  const academy = state.academies.find(({ id }) => id === academyId('monsoon'))!;
  Object.assign(academy, { onboarding_status: 'rejected', kyc_notes: ' The license has run out. ' });
  await leaveAndReturn();
  await sees('The license has run out.');
  await press('Contact support');
  await page.waitForURL('/support-ticket-create?**');
  assert.equal(
    new URL(page.url()).searchParams.get('subject'),
    'Academy application support: Monsoon Football Academy',
  );
  await page.goBack();
  await sees('Live Operations');
  await page.waitForTimeout(300);
  await seesNo('APPLICATION NEEDS CHANGES');
});

test('a dashboard that cannot be loaded says so, and is there after another try', async (t) => {
  const { signIn, fail } = await testApp(t);
  const recover = fail('GET /academies/*/enrollments', 503, 'The timetable is being rebuilt.');
  for (const who of ['admin', 'coach'] as const) {
    const { sees, seesNo } = await signIn(who);
    await sees('The timetable is being rebuilt.');
    await seesNo('Quick actions');
  }
  const { press, sees } = await signIn('coach');
  await sees('The timetable is being rebuilt.');
  recover();
  await press('Retry');
  await sees('Quick actions');
});
