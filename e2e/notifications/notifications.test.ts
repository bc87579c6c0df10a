/*
 * Checks the inbox and what happens when a notification is pressed: which screen opens, for whom
 * and how often. The tests put notifications and invitations straight into `state`, or reopen
 * answered ones there, and then act on the page as the person concerned. `pressNotification` hands
 * the app the data a notification carries, with the name of a button if one was used. Where
 * nothing should happen there is no event to wait for, so the test waits a moment and then looks.
 */
import assert from 'node:assert/strict';
import { randomUUID } from 'node:crypto';
import { test } from 'node:test';

import { notify } from '@backend/domain/notifications';
import { academyId } from '@backend/seed/academies';
import { cast, PASSWORD } from '@backend/seed/logins';
import { seedId } from '@backend/seed/seedId';
import { testApp } from '@e2e/testing/testApp';

const monsoon = academyId('monsoon');

test('the inbox lists hundreds, and keeps count of what is unread', async (t) => {
  const { signIn, state, fail, hang } = await testApp(t);
  const { id } = cast.guardian.login;
  state.notifications = [];
  // Gives each notification a minute of its own, so that the order is certain: the list begins
  // with Payment 1 and ends with Payment 130. All are unread, and 130 is shown as "99+".
  for (let count = 1; count <= 130; count += 1) {
    const created_at = state.clock.instant({ minutes: count });
    notify(state, id, {
      notification_type: 'payment_success',
      title: `Payment ${count}`,
      body: 'Received.',
      created_at,
    });
  }
  // The part in parentheses is a group of routes and no part of the address, so going back from
  // here ends at `/home`.
  const guardian = await signIn('guardian', '/notifications?from=/(player)/home');
  const { page } = guardian;
  await guardian.sees('99+');

  // The end of the list is reached while it loads anew.
  const answer = hang('GET /notifications/me');
  await guardian.pullToRefresh();
  await page.mouse.wheel(0, 2000);
  await page.waitForTimeout(300);
  answer();
  await guardian.sees('Payment 21');

  const recover = fail('GET /notifications/me', 503, 'Back in a minute.');
  await guardian.scrollTo('Could not load older notifications');
  recover();
  await guardian.press('Try again');
  // The list grows while it is scrolled, so its end is reached in steps instead of being looked
  // for at once.
  for (const last of [60, 80, 100, 120, 130]) await guardian.scrollTo(`Payment ${last}`);
  await page.mouse.wheel(0, 2000);
  await guardian.sees("You're all caught up");

  await page.mouse.wheel(0, -20_000);
  await page.getByRole('tab', { name: /unread/i }).click();
  // The blank after the number keeps Payment 20 to 29 from matching as well.
  await page.getByRole('button', { name: /Payment 2 / }).click();
  // Opening it in the unread tab marks it as read, which takes it off this list. Once it is gone
  // the state can be counted, and exactly one must be read.
  await page.getByText('Payment 2', { exact: true }).waitFor({ state: 'detached' });
  assert.equal(state.notifications.filter(({ read_at }) => read_at !== null).length, 1);

  // When the server refuses, the page has to say so and leave the button for a second try.
  const allow = fail('POST /notifications/read-all');
  await guardian.press('MARK ALL AS READ');
  await guardian.sees('Could not refresh notifications');
  allow();
  await guardian.press('MARK ALL AS READ');
  await guardian.sees('You have no unread notifications.');
  assert.ok(state.notifications.every(({ read_at }) => read_at !== null));
  await guardian.press('Go back');
  await page.waitForURL('/home');
});

test('a tournament invitation is answered in the inbox, unless that was done on another phone', async (t) => {
  const { signIn, state, tolerate } = await testApp(t);
  const invitation = state.tournamentEntries.flatMap(({ participants }) => participants).at(-1)!;
  const player = await signIn('player', '/notifications');
  await player.sees('Sneha wants you in the team');
  // Withdrawn behind the open page, which goes on offering both buttons. The answer is then
  // refused, and the page has to say why.
  invitation.status = 'cancelled';
  tolerate('status of 409');
  await player.press('ACCEPT');
  await player.sees('This invitation has been answered or withdrawn.');
  // Opens the invitation again, so that "Retry" finds something that can be answered.
  invitation.status = 'pending';
  await player.press('Retry');
  await player.press('REJECT');
  await player.sees('Responded');
  assert.equal(invitation.status, 'declined');
});

test('who accepts an invitation to the staff goes on in that academy, unless they have gone on already', async (t) => {
  const { signIn, state, fail, hang } = await testApp(t);
  const invitation = state.staffInvitations.at(-1)!;
  const coach = await signIn('independentCoach', '/notifications');
  const attendance = coach.page.getByRole('tab', { name: 'Attendance' });
  const accept = () => coach.press('Accept academy staff invite');
  // The acceptance itself succeeds and only the step after it fails, namely loading the academies
  // to go on in. Both must be told, so that nobody takes the invitation for unanswered.
  const recover = fail('GET /staff/me/academies');
  await accept();
  await coach.sees('The server could not do that.');
  await coach.sees('Invite accepted');
  recover();
  assert.equal(invitation.answer, 'accepted');

  const answer = hang('GET /staff/me/academies');
  // Makes the same invitation open again, so that it can be accepted once more under other
  // conditions.
  invitation.answer = null;
  await coach.pullToRefresh();
  await accept();
  await coach.press('Go back');
  answer();
  // The home opens the academy of who has left the inbox too early.
  await attendance.waitFor();

  invitation.answer = null;
  // The third way to accept is the button of the notification itself, with no press in the inbox.
  const press = { relatedEntityType: 'staff_invitation', relatedEntityId: invitation.id };
  await coach.pressNotification(press, 'acceptstaffinvite');
  await coach.sees('Staff invite accepted. Academy access is active.');
});

test('no address opens another academy than the app has just joined', async (t) => {
  const { signIn } = await testApp(t);
  const owner = await signIn('ownerOfTwo');
  await owner.sees('Deccan');
  // The address claims that an academy was just joined, although no invitation was accepted in the
  // app. The owner has to stay in the one that was open.
  const link = `/notifications?acceptedStaffAcademyId=${academyId('hoopyard')}`;
  await owner.pressNotification({ notificationType: 'announcement', url: link });
  await owner.press('Go back');
  await owner.page.waitForTimeout(300);
  await owner.sees('Deccan');
});

test('what a screen asks doesn’t stay in front of another one that a notification opens', async (t) => {
  const { signIn } = await testApp(t);
  const player = await signIn('player', `/tournament/${seedId('tournament Dwarka Full Court')}`);
  await player.press('CANCEL REGISTRATION SETUP');
  await player.sees(/^Cancel this registration setup\?/);
  await player.pressNotification({ notificationType: 'announcement', url: '/notifications' });
  await player.seesNo(/^Cancel this registration setup\?/);
  await player.press('Go back');
  // The question belongs to its screen, so it waits there and shows again on the return.
  await player.sees(/^Cancel this registration setup\?/);
});

test('who accepts goes on as if the answer had come that got lost', async (t) => {
  const { signIn, loseAnswer } = await testApp(t);
  // The two kinds of invitation have different buttons and outcomes, but the same end of the
  // address, so one pattern catches both.
  for (const [who, button, outcome] of [
    ['independentCoach', 'Accept academy staff invite', 'Staff invite accepted. Academy access is active.'],
    ['player', 'ACCEPT', 'Responded'],
  ] as const) {
    const { press, sees } = await signIn(who, '/notifications');
    loseAnswer('POST */accept');
    await press(button);
    await sees(outcome);
  }
});

test('a press on a notification opens its screen, once', async (t) => {
  const { signIn, state } = await testApp(t, { phone: { isPhysicalDevice: true } });
  const guardian = await signIn('guardian');
  const { page } = guardian;
  await page.waitForURL('/home');
  const unread = state.notifications.find(({ read_at, login_id }) => !read_at && login_id === cast.guardian.login.id)!;
  const data = { notificationId: unread.id, notificationType: 'announcement', url: `/tournament/t-1?from=/x` };
  await guardian.pressNotification(data);
  await page.waitForURL('/tournament/t-1**');
  await page.goBack();
  await page.waitForURL('/home');
  // The same data, with the same `notificationId`, comes a second time. It was dealt with already,
  // so the guardian stays at home.
  await guardian.pressNotification(data);
  await page.waitForTimeout(300);
  assert.equal(new URL(page.url()).pathname, '/home');
  assert.notEqual(unread.read_at, null);

  // Another site, a page for partners and the checkout are no places a notification may take a
  // guardian to. Each of them ends in the inbox instead.
  for (const url of ['https://elsewhere.example', '/partner-payments', '/checkout']) {
    await guardian.pressNotification({ notificationType: 'announcement', url });
    await page.waitForURL('/notifications');
    await guardian.press('Go back');
    await page.waitForURL('/home');
  }
  // Several presses and changes of screen later there is still a single entry for the phone, under
  // the guardian's login.
  assert.deepEqual(
    state.devices.map(({ login_id, expo_push_token }) => [login_id, expo_push_token]),
    [[cast.guardian.login.id, 'token-of-the-simulated-phone']],
  );
  assert.deepEqual(await page.evaluate('phone.questions'), ['locationPermission', 'notificationPermission']);
});

test('a press starts the app with its screen, if it is not too old', async (t) => {
  const { signIn } = await testApp(t);
  const owner = await signIn('owner');
  const { page } = owner;
  await page.waitForURL('/home');
  // The version may come as text: '1' opens the screen, while 2 is one the app doesn't follow and
  // leaves the owner at home.
  for (const [navigationVersion, path] of [
    ['1', '/partner-payments'],
    [2, '/home'],
  ]) {
    const data = { notificationType: 'payout_update', url: '/partner-payments', academyId: monsoon, navigationVersion };
    // The `requestId` differs per round, so that the second press isn't taken for the first one
    // come again.
    const heldResponse = { actionId: 'press', requestId: `message ${navigationVersion}`, data };
    // Has to be in place before the app's own scripts run, as a phone hands over the press that
    // started the app. So it is installed first and the page loaded after it.
    await page.addInitScript(`globalThis.phone = ${JSON.stringify({ heldResponse })}`);
    await page.goto('/');
    await page.waitForURL(String(path));
    await page.waitForTimeout(300);
    assert.equal(new URL(page.url()).pathname, path);
    // A press that was used or turned down must not remain, or the next start would meet it again.
    assert.equal(await page.evaluate('phone.heldResponse'), undefined);
  }
});

test('a press after the login has ended opens its screen for the same person alone', async (t) => {
  const { signIn, state, tolerate } = await testApp(t);
  const guardian = await signIn('guardian', '/profile');
  const { page, press, fillAll } = guardian;
  const unread = state.notifications.find(({ read_at, login_id }) => !read_at && login_id === cast.guardian.login.id)!;
  tolerate('status of 404');
  await press('Logout');
  await press('Log out');
  // The notification is the guardian's. The player signs in first after the press and must neither
  // be taken to the tournament nor mark it as read. Then the guardian does so, and both happen.
  for (const [who, path] of [
    ['player', '/home'],
    ['guardian', '/tournament/t-1'],
  ] as const) {
    await page.waitForURL('/welcome');
    await guardian.pressNotification({
      notificationId: unread.id,
      notificationType: 'announcement',
      url: '/tournament/t-1',
      navigationVersion: 1,
    });
    await guardian.goTo('/sign-in');
    await fillAll({ 'Email or mobile': cast[who].login.email, Password: PASSWORD });
    await press('LOGIN');
    await page.waitForURL(path);
    await page.waitForTimeout(500);
    assert.equal(new URL(page.url()).pathname, path);
    assert.equal(unread.read_at === null, who === 'player');
    if (who === 'guardian') return;
    await page.getByRole('tab', { name: 'Profile' }).click();
    await press('Logout');
    await press('Log out');
  }
});

test('an invitation is answered by the buttons of its notification', async (t) => {
  const { signIn, state, tolerate } = await testApp(t);
  tolerate('status of 404');
  tolerate('status of 409');
  const coach = await signIn('independentCoach');
  await coach.page.waitForURL('/home');
  const { id } = state.staffInvitations.at(-1)!;
  const data = { notificationId: randomUUID(), relatedEntityType: 'staff_invitation', relatedEntityId: id };
  await coach.pressNotification(data, 'declinestaffinvite');
  await coach.sees('Staff invite rejected.');
  await coach.sees('Invite rejected');
  // A fresh id makes this a new press, as one known already would be passed over. The invitation
  // has been declined by now, so accepting it must fail visibly.
  await coach.pressNotification({ ...data, notificationId: randomUUID() }, 'acceptstaffinvite');
  await coach.sees('Unable to respond to the staff invite. Open it below to try again.');
});
