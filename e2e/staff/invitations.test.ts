import assert from 'node:assert/strict';
import { test } from 'node:test';

import { cast, PASSWORD } from '@backend/seed/logins';
import { testApp } from '@e2e/testing/testApp';

test('an owner adds a coach once although answers get lost, and the coach lands in the workspace', async (t) => {
  const { signIn, open, state, loseAnswer, tolerate } = await testApp(t);
  tolerate('status of 409');
  const { page, press, fillAll, sees } = await signIn('owner', '/partner-staff');
  await press('Invite new staff');
  await fillAll({ 'Email address': ' New.Coach@example.com ', 'Mobile number': '098123 45678' });
  for (const request of ['POST */staff', 'POST */invites', 'DELETE */staff/*']) {
    loseAnswer(request);
    await press('GENERATE INVITE');
    await sees(/Could not reach the Kevrando server/);
  }
  await press('GENERATE INVITE');
  await sees('INVITE GENERATED');
  const records = state.staff.filter(({ invitee }) => invitee?.email === 'new.coach@example.com');
  assert.deepEqual(
    records.map(({ status, invitee }) => [status, invitee?.phone]),
    [['pending', '+919812345678']],
  );
  const { token } = state.staffInvitations.findLast(({ staff_id }) => staff_id === records[0]!.id)!;
  await sees(`${token!.slice(0, 12)}...`);
  await press('Done');
  await sees('Close without a copy? Nobody can see this token again.');
  await press('Close without a copy');
  await page.waitForURL('/partner-staff**');
  await sees('Invited Coach');

  const coach = await open('partner', `/staff-activate?token=${token}`);
  await coach.sees('Create your Kevrando login');
  await coach.fillAll({ Password: PASSWORD, 'Confirm password': PASSWORD });
  await coach.page.getByLabel('Confirm password', { exact: true }).press('Enter');
  await coach.sees(/^Accept the Terms/);
  await coach.page.getByRole('checkbox').click();
  loseAnswer('POST */staff/activate');
  await coach.press('Create login and accept');
  await coach.sees(/Could not reach the Kevrando server/);
  tolerate('status of 410');
  await coach.press('Create login and accept');
  await coach.page.waitForURL('/home');
  assert.equal(records[0]!.status, 'active');
});

test('a token that comes after the manager has left the form waits on the staff list until it was seen', async (t) => {
  const { signIn, hang } = await testApp(t);
  const { page, press, fillAll, sees, seesNo, goTo } = await signIn('owner', '/partner-staff');
  await press('Invite new staff');
  await fillAll({ 'Email address': 'late@example.com', 'Mobile number': '9812345679' });
  const arrive = hang('POST */invites');
  const sent = page.waitForRequest('**/invites');
  await press('GENERATE INVITE');
  await sent;
  await goTo('/partner-staff');
  arrive();
  await page.getByRole('button', { name: 'OK', exact: true }).click();
  await sees(/^It is for late@example\.com/);
  await press('Show token');
  await press('Copy full token');
  await press('Done');
  await sees('Roster');
  await seesNo('Invite token ready');
});

test('a token with a sign-in on the way lets in whom it is for, and nobody else', async (t) => {
  const { signIn, open, state, tolerate, fail } = await testApp(t);
  const { token, staff_id } = state.staffInvitations.find((invitation) => invitation.token)!;
  const stranger = await signIn('independentCoach', `/staff-activate?token=${token}`);
  await stranger.sees(/^It was sent to kavita\.rao@example\.com/);
  await stranger.press('LOG OUT AND SWITCH');
  await stranger.fillAll({ 'Email or mobile': 'kavita.rao@example.com', Password: PASSWORD });
  await stranger.press('LOGIN');
  await stranger.page.getByRole('button', { name: 'Accept academy invite' }).waitFor();
  // Without an answer to who is signed in, the backend refuses.
  const recover = fail('GET /auth/me', 503);
  const colleague = await signIn('coach', `/staff-activate?token=${token}`);
  tolerate('status of 403');
  await colleague.press('Accept academy invite');
  await colleague.sees('This invitation is for another account.');
  recover();

  const { page, press, fillAll, fill, sees } = await open('partner', '/staff-activate');
  tolerate('status of 404');
  await fill('Invite token', 'nonsense');
  await press('Review invitation');
  await sees(/Nobody has been invited by this token/);
  await fill('Invite token', ` ${token} `);
  await press('Review invitation');
  await press('Log in to accept');
  await fillAll({ 'Email or mobile': 'kavita.rao@example.com', Password: PASSWORD });
  await press('LOGIN');
  await press('Accept academy invite');
  await page.waitForURL('/home');
  assert.equal(state.staff.find(({ id }) => id === staff_id)!.status, 'active');
  // The screen that asked for the sign-in has gone, so that this leaves the app.
  await page.goBack();
  await page.waitForURL('about:blank');
});

test('a request in the app is answered once, and only the one on the screen', async (t) => {
  const { signIn, state, delay, loseAnswer, tolerate, fail } = await testApp(t);
  tolerate('status of 409');
  const invitation = state.staffInvitations.find(({ answer, token }) => !answer && !token)!;
  const { page, press, sees, goTo } = await signIn(
    'independentCoach',
    `/staff-invitation?invitationId=${invitation.id}`,
  );
  await sees('Badminton');
  const accept = page.getByRole('button', { name: 'ACCEPT' });
  await accept.waitFor();

  const arrive = delay('GET /auth/staff/invites/*', 2000);
  tolerate('status of 404');
  await goTo(`/staff-invitation?invitationId=${invitation.staff_id}`);
  await accept.waitFor({ state: 'detached' });
  await sees('Invitation unavailable');
  arrive();

  await goTo(`/staff-invitation?invitationId=${invitation.id}`);
  loseAnswer('POST */accept');
  const recover = fail('GET /staff/me/academies', 503);
  await press('ACCEPT');
  await sees('INVITATION ACCEPTED');
  recover();
  await press('Try again');
  await page.waitForURL('/home');
  assert.equal(state.staff.find(({ user_id }) => user_id === cast.independentCoach.login.id)!.status, 'active');
});

test('an invitation that was rejected is asked about no more', async (t) => {
  const { signIn } = await testApp(t);
  const { page, press, sees } = await signIn('independentCoach', '/notifications');
  await press(/invites you/);
  await sees('INVITATION VERIFIED');
  await press('REJECT');
  await sees(/invite rejected/i);
  await press('Go back');
  await page.waitForURL('/home');
});

test('an invitation that comes while another screen is open shows on the way back, and is sent once', async (t) => {
  const { signIn, state, hang } = await testApp(t);
  const { page, press, fillAll, pressNotification } = await signIn('owner', '/partner-staff');
  await press('Invite new staff');
  await fillAll({ 'Email address': 'late@example.com', 'Mobile number': '9812345679' });
  const arrive = hang('POST */invites');
  const sent = page.waitForRequest('**/invites');
  await press('GENERATE INVITE');
  await sent;
  await pressNotification({ notificationType: 'announcement', url: '/notifications' });
  await page.waitForURL('/notifications');
  arrive();
  await page.getByRole('button', { name: 'OK', exact: true }).click();
  assert.equal(await page.getByText('INVITE GENERATED').filter({ visible: true }).count(), 0);
  await page.goBack();
  await press('Copy full token');
  await press('Done');
  await page.waitForURL('/partner-staff**');
  const { id } = state.staff.at(-1)!;
  assert.equal(state.staffInvitations.filter(({ staff_id }) => staff_id === id).length, 1);
});
