import assert from 'node:assert/strict';
import { test } from 'node:test';

import { academyId } from '@backend/seed/academies';
import { cast, PASSWORD } from '@backend/seed/logins';
import { seedId } from '@backend/seed/seedId';
import { recordOf } from '@backend/state';
import { testApp } from '@e2e/testing/testApp';

test('an application is withdrawn, although nobody said that it was, and opens when it is approved', async (t) => {
  const { signIn, operator, loseAnswer } = await testApp(t);
  const { press, sees, pullToRefresh, page } = await signIn('ownerUnderReview');
  await sees('Application Under Review');
  loseAnswer('POST */withdraw');
  await press('Withdraw application');
  await page.getByRole('button', { name: 'Withdraw', exact: true }).click();
  await sees('Academy Draft Saved');
  await press('Continue application');
  await press('SUBMIT FOR REVIEW');
  await sees('Application Under Review');
  operator.approve('Rising Palm');
  await pullToRefresh();
  await page.waitForURL('/home');
});

test('whose application came back reads why, and whose academy has closed waits for nothing', async (t) => {
  const { signIn, state } = await testApp(t);
  const { sees, seesNo, pullToRefresh, page } = await signIn('rejectedOwner');
  const academy = state.academies.find(({ onboarding_status }) => onboarding_status === 'rejected')!;
  await sees(academy.kyc_notes!);
  academy.operational_status = 'closed';
  await pullToRefresh();
  await sees('Academy Closed');
  await seesNo('Step 5 of 5');
  // Another academy may invite the owner, whose account goes on.
  await page.getByRole('link', { name: 'Notifications' }).waitFor();
  assert.equal(await page.getByRole('button', { name: 'Update and resubmit' }).count(), 0);
});

test('an owner closes an academy, and thinks better of it', async (t) => {
  const { signIn, state, loseAnswer, fail, tolerate } = await testApp(t);
  const { press, sees, fill, fillAll, page } = await signIn('owner', '/academy-closure');
  const academy = recordOf(state.academies, academyId('monsoon'));
  await fillAll({
    'Reason for closure': 'The turf is sold to a car park.',
    'Type “Monsoon Football Academy” to confirm': ' monsoon football academy ',
    'Current password': PASSWORD,
  });
  await press('REVIEW CLOSURE REQUEST');
  loseAnswer('POST */closure-requests');
  const recover = fail('GET /staff/me/academies', 503);
  await press('START CLOSURE');
  await sees('Closure process started');
  recover();
  await press('OK');
  await sees('WIND-DOWN IN PROGRESS');
  assert.equal(academy.operational_status, 'closing');

  await fill('Reason', 'We have found another turf.');
  await press('Go back');
  await press('Continue editing');
  await fill('Current password', 'not this one');
  await press('CANCEL CLOSURE PROCESS');
  tolerate('status of 4');
  await press('Keep academy active');
  await sees('The current password is incorrect.');
  await fill('Current password', PASSWORD);
  await press('CANCEL CLOSURE PROCESS');
  assert.equal(await page.getByText('The current password is incorrect.').count(), 0);
  await press('Keep academy active');
  await sees('Closure cancelled');
  await press('OK');
  await sees('PERMANENT CLOSURE');
  assert.equal(academy.operational_status, 'active');
  assert.equal(await page.getByLabel('Reason for closure').inputValue(), 'The turf is sold to a car park.');
  assert.equal(await page.getByLabel('Current password').inputValue(), '');
  await press('VIEW CLOSURE REQUEST HISTORY');
  await page.getByRole('button', { name: /^Open cancelled closure request/ }).click();
  await sees('We have found another turf.');
});

test('an academy passes from its owner to the coach in one evening', async (t) => {
  const { signIn, operator, state, loseAnswer, tolerate } = await testApp(t);
  const owner = await signIn('owner', '/academy-ownership');
  const coach = recordOf(state.logins, cast.coach.login.id);
  await owner.fillAll({
    'FULL NAME': coach.full_name,
    EMAIL: coach.email!,
    MOBILE: coach.phone ?? '98220 11223',
    'REASON FOR TRANSFER': 'I move to the mountains.',
  });
  await owner.page.getByRole('radio', { name: /Keep me as academy admin/ }).click();
  // What is in the way for a while costs nothing that was entered.
  const academy = recordOf(state.academies, academyId('monsoon'));
  academy.operational_status = 'closing';
  await owner.page.getByText('ACADEMY BEING TRANSFERRED').scrollIntoViewIfNeeded();
  await owner.pullToRefresh();
  await owner.sees('ACTION REQUIRED FIRST');
  await owner.seesNo('NEW OWNER');
  academy.operational_status = 'active';
  await owner.pullToRefresh();
  await owner.press('REVIEW TRANSFER REQUEST');
  await owner.sees(`${coach.full_name} · ${coach.email}`);
  await owner.press('SEND TO SUPPORT');
  await owner.sees('UNDER REVIEW');
  operator.inviteOwner('Monsoon');

  const next = await signIn('coach', '/notifications');
  await next.page.getByText('You are invited to become its owner.').click();
  await next.sees('ACCEPT OWNERSHIP');
  for (const consent of await next.page.getByRole('checkbox').all()) await consent.click();
  loseAnswer('POST */accept');
  await next.press('ACCEPT OWNERSHIP');
  await next.sees('YOU’RE NOW THE OWNER');
  await next.press('SIGN IN AGAIN');
  await next.fillAll({ 'Email or mobile': coach.email!, Password: PASSWORD });
  await next.press('LOGIN');
  await next.page.waitForURL('/home');
  // The bank account is still the last owner's.
  await next.goTo('/partner-payout-account');
  await next.press('CORRECT AND RESUBMIT');
  await next.page.getByLabel('New bank account number').waitFor();
  await next.seesNo(/Keep existing/);

  // The request that was shown here is none any more.
  tolerate('status of 403');
  await owner.press(/^View ownership history/);
  await owner.press('Go back');
  await owner.sees('Monsoon Football Academy belongs to Vikram Salunkhe now.');
  await owner.press('What’s next');
  await owner.press('OPEN ACADEMY');
  await owner.page.waitForURL('/home');
  await owner.goTo('/partner-payout-account');
  await owner.page.waitForURL((url) => url.pathname !== '/partner-payout-account');
});

test('what a player had begun at an academy that closes says so at once, and how to go on', async (t) => {
  const { signIn, state } = await testApp(t);
  const academy = recordOf(state.academies, academyId('nightShuttle'));
  academy.operational_status = 'closing';
  const closes = `${academy.name} is closing, and takes no new payments.`;
  const { press, sees, seesNo, goTo, page } = await signIn('player', '/my-plan');
  await press('Pending');
  await press('RESUME PAYMENT');
  await sees(closes);
  await seesNo('COMPLETE PAYMENT');
  await page.getByRole('button', { name: 'Browse academies' }).waitFor();
  await goTo(`/academy/${academy.id}?section=plans`);
  await seesNo('PENDING PLAN');
  await sees('No plans on sale');

  const tournamentId = seedId('tournament Loop and Chop');
  await goTo(`/tournament-review?tournamentId=${tournamentId}`);
  await sees('Tournament Info');
  await sees(closes);
  await seesNo('PROCEED TO PAYMENT');
  await goTo(`/my-tournament?tournamentId=${tournamentId}`);
  await seesNo('Tournament Info');
  await sees(closes);
  await press('VIEW TOURNAMENT');
  await sees('REGISTRATION CLOSED');
  await press('CANCEL REGISTRATION SETUP');
  await press('Cancel Setup');
  await sees('Registration setup cancelled.');
});
