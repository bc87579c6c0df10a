import assert from 'node:assert/strict';
import { test, type TestContext } from 'node:test';

import { cast, PASSWORD } from '@backend/seed/logins';
import { playerId } from '@backend/seed/players';
import { testApp } from '@e2e/testing/testApp';

async function settingsOf(t: TestContext, who: keyof typeof cast, address: string | undefined = '/account-settings') {
  const app = await testApp(t);
  const person = await app.signIn(who, address);
  return {
    ...app,
    ...person,
    login: app.state.logins.find(({ id }) => id === cast[who].login.id)!,
    enterCode: async () => {
      await person.sees('DEV CODE');
      const code = await person.page.getByText(/^\d{6}$/).textContent();
      await person.fill('Verification code', code ?? '');
    },
  };
}

test('an address is verified from the home, once and for the newest code', async (t) => {
  const newcomer = await settingsOf(t, 'newcomer', '/home');
  const { page, press, fill, sees, seesNo, loseAnswer, tolerate, login } = newcomer;
  await press('Verify your email address');
  await page.waitForURL('/account-settings?*');
  await press('Send verification code');
  await sees('Enter your current password.');
  tolerate('status of 403');
  await fill('Current password', 'not the password');
  await press('Send verification code');
  await sees('The current password is incorrect.');
  await fill('Email address', ' Farida.M@Example.com ');
  await fill('Current password', PASSWORD);
  await press('Send verification code');
  await sees('Code sent to f•••@example.com');
  await fill('Verification code', '12345');
  await press('Verify and update');
  await sees('Enter the six-digit verification code.');

  // The answer gets lost: the same code finishes what it began.
  await newcomer.enterCode();
  loseAnswer('POST /auth/contact-change/confirm');
  await press('Verify and update');
  await sees(/Could not reach the Kevrando server/);
  await press('Verify and update');
  await newcomer.readsAlert('Email address updated and verified.');
  await sees('farida.m@example.com');
  assert.deepEqual([login.email, login.email_verified], ['farida.m@example.com', true]);
  await press('Go back');
  await page.waitForURL('/home');
  await seesNo('VERIFY NOW');
});

test('a name and a number change, and what arrives late leaves an open dialog alone', async (t) => {
  const guardian = await settingsOf(t, 'guardian');
  const { page, press, fill, sees, hang, fail, login } = guardian;
  await sees('Guardian account');
  const answer = hang('GET /auth/me');
  await page.reload();
  await press('Full name: Not added');
  await fill('Full name', ' Meera Rao ');
  answer();
  await sees('Guardian account');
  const recover = fail('PATCH /auth/me', 503, 'The server rests.');
  await press('Save name');
  await sees('The server rests.');
  recover();
  await press('Save name');
  await sees('Name updated.');
  await page.getByRole('button', { name: 'Full name: Meera Rao' }).waitFor();
  assert.equal(login.full_name, 'Meera Rao');

  await press('Change Mobile number');
  await fill('Mobile number', '5876543210');
  await press('Save mobile number');
  await sees('Enter a valid Indian mobile number.');
  await fill('Mobile number', '098765-43210');
  await fill('Current password', PASSWORD);
  await press('Save mobile number');
  await sees('+91 98765 43210');
  assert.equal(login.phone, '+919876543210');
});

test('an account that fails to load is not shown as an empty one', async (t) => {
  const { page, press, sees, seesNo, fail } = await settingsOf(t, 'admin');
  await sees('Academy admin account');
  const recover = fail('GET /auth/me', 503, 'The server rests.');
  await page.reload();
  await sees('Could not load account');
  await seesNo('Not added');
  recover();
  await press('Try again');
  await sees('priya@example.com');
});

test('the photo of the login is that of the own player alone, whoever is active', async (t) => {
  const mother = await settingsOf(t, 'mother', '/profile');
  const { page, press, sees, login } = mother;
  const kept = (name: string) =>
    page.evaluate((key) => localStorage.getItem(key), `kevrando.player.profilePhoto.${playerId(name)}`);
  const change = async (action: () => Promise<void>, news: string) => {
    await press('Edit profile picture');
    await action();
    await mother.readsAlert(news);
  };
  await page.getByRole('radio', { name: 'Zara Kapoor' }).click();
  await press(/^Account/);
  await sees('Player account');
  const before = login.profile_image_url;
  await change(() => mother.choosePhoto('Choose Photo'), 'Profile photo updated.');
  assert.notEqual(login.profile_image_url, before);
  assert.deepEqual([Boolean(await kept('Neha Kapoor')), await kept('Zara Kapoor')], [true, null]);
  await press('Go back');
  await page.getByRole('button', { name: 'Edit profile picture' }).getByText('ZK').waitFor();

  await press(/^Account/);
  await change(() => press('Delete Photo'), 'Profile photo deleted.');
  assert.deepEqual([login.profile_image_url, await kept('Neha Kapoor')], [null, null]);
});

test('a former owner goes on as a coach', async (t) => {
  const { page, press, sees, seesNo, fail, login } = await settingsOf(t, 'formerOwner', undefined);
  await sees('Academy access ended');
  await seesNo('Go back');
  const recover = fail('POST /auth/me/become-coach', 503, 'The server rests.');
  await press(/^Become a coach/);
  await press(/^Become a coach$/);
  await sees('The server rests.');
  recover();
  await press(/^Become a coach/);
  await press(/^Become a coach$/);
  await page.waitForURL('/profile');
  assert.equal(login.primary_role, 'coach');
});

test('a former owner signs out', async (t) => {
  const { page, press } = await settingsOf(t, 'formerOwner');
  await press(/^Sign out/);
  await press(/^Sign out$/);
  await page.waitForURL('/welcome');
});
