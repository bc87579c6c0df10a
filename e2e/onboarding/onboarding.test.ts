import assert from 'node:assert/strict';
import { test } from 'node:test';

import { cast, PASSWORD } from '@backend/seed/logins';
import { testApp } from '@e2e/testing/testApp';

const rohan = {
  'Full name': ' Rohan  Mehta ',
  'Email address': ' Rohan.Mehta@Example.com ',
  'Phone number': '098765 43210',
  // The ninth digit is one too many.
  'Date of birth': '199908219',
  Password: 'long enough',
  'Confirm password': 'long enough',
};

test('a player registers, is greeted, and finds neither greeting nor form on the way back', async (t) => {
  const { open, fail, requests, state } = await testApp(t);
  const visitor = await open('player', '/welcome');
  await visitor.press('Get started');
  await visitor.press('CREATE ACCOUNT');
  await visitor.sees(/^Enter your name, email/);
  await visitor.fillAll(rohan);
  await visitor.press('Select gender');
  await visitor.page.getByLabel('Close list').click({ position: { x: 5, y: 5 } });
  await visitor.press('Select gender');
  await visitor.press('Other');
  await visitor.sees('This selection is eligible for open-category events only.');
  await visitor.press('CREATE ACCOUNT');
  await visitor.sees(/^Accept the Terms/);

  // The legal documents lie over the form, which keeps what was typed.
  await visitor.page.getByRole('link', { name: 'Read Privacy Notice' }).press('Enter');
  await visitor.sees('1. Data we collect');
  await visitor.press('Go back');
  await visitor.page.getByRole('checkbox').first().press('Space');

  // The login is created, the profile isn't: even after a restart, the next press goes on with the same login.
  const recover = fail('POST /players');
  await visitor.press('CREATE ACCOUNT');
  await visitor.sees('The server could not do that.');
  recover();
  await visitor.sees(/^Your login has been created/);
  await visitor.page.reload();
  const address = visitor.page.getByLabel('Email address');
  await address.and(visitor.page.locator('[value="rohan.mehta@example.com"]')).waitFor();
  assert.deepEqual([await address.isEditable(), await visitor.page.getByLabel('Password').count()], [false, 0]);
  await visitor.press('CREATE ACCOUNT');
  await visitor.sees('Select your gender and enter your date of birth.');
  await visitor.press('Select gender');
  await visitor.press('Other');
  await visitor.fill('Date of birth', rohan['Date of birth']);
  await visitor.press('CREATE ACCOUNT');
  await visitor.sees("YOU'RE ALL SET, ROHAN!");
  assert.equal(requests.filter(({ path }) => path === '/auth/register').length, 1);
  const { full_name, phone } = state.logins.find(({ email }) => email === 'rohan.mehta@example.com')!;
  assert.deepEqual([full_name, phone], ['Rohan  Mehta', '+919876543210']);

  await visitor.press('Explore Kevrando now');
  await visitor.page.waitForURL('/home');
  await visitor.page.goBack();
  await visitor.page.waitForTimeout(300);
  await visitor.seesNo('CREATE ACCOUNT');
  await visitor.seesNo("YOU'RE ALL SET, ROHAN!");
});

test('who leaves a registration half finished signs in as somebody else, and its login has ended', async (t) => {
  const { open, fail, state } = await testApp(t);
  const visitor = await open('player', '/register');
  await visitor.fillAll(rohan);
  await visitor.press('Select gender');
  await visitor.press(/^Male/);
  await visitor.page.getByRole('checkbox').first().click();
  fail('POST /players');
  await visitor.press('CREATE ACCOUNT');
  await visitor.sees(/^Your login has been created/);
  await visitor.page.getByRole('link', { name: 'Login here' }).click();
  await visitor.page.waitForURL('/sign-in');
  await visitor.fillAll({ 'Email or mobile': cast.player.login.email, Password: PASSWORD });
  await visitor.press('LOGIN');
  await visitor.page.waitForURL('/home');
  assert.deepEqual(
    state.tokens.map(({ is_revoked }) => is_revoked),
    [true, false],
  );
});

test('a coach registers and arrives in the partner edition', async (t) => {
  const { open, state } = await testApp(t);
  const visitor = await open('partner', '/welcome');
  await visitor.press('CREATE COACH ACCOUNT');
  const { 'Phone number': phone, 'Date of birth': _birthday, ...fields } = rohan;
  await visitor.fillAll({ ...fields, 'Mobile number': phone, 'Confirm password': 'something else' });
  await visitor.press('CREATE COACH ACCOUNT');
  await visitor.sees('Password and confirm password must match.');
  await visitor.fill('Confirm password', 'long enough');
  await visitor.page.getByRole('checkbox').first().click();
  await visitor.press('CREATE COACH ACCOUNT');
  await visitor.page.waitForURL('/profile');
  assert.equal(state.logins.at(-1)?.primary_role, 'coach');
});

test('who forgot the password sets a new one, from the sign-in screen or by a mailed link', async (t) => {
  const { open, state, loseAnswer, tolerate } = await testApp(t);
  tolerate('status of 400');
  const { email } = cast.player.login;
  const visitor = await open('player', '/sign-in?inviteToken=kept');
  await visitor.fill('Email or mobile', email);
  await visitor.page.getByRole('link', { name: 'Forgot Password?' }).click();
  await visitor.press('SEND RESET INSTRUCTIONS');
  await visitor.sees('Reset token generated for local development.');
  await visitor.fillAll({ 'New password': 'a new one', 'Confirm password': 'a new one' });
  await visitor.press('UPDATE PASSWORD');
  await visitor.press('Back to login');
  await visitor.page.waitForURL('/sign-in?inviteToken=kept');
  await visitor.fill('Email or mobile', email);
  const { keyboard } = visitor.page;
  await keyboard.press('Enter');
  await keyboard.type('a new one');
  await keyboard.press('Enter');
  await visitor.page.waitForURL('/home');

  const reader = await open('player', '/forgot-password?token=used');
  await reader.sees('This reset link is invalid, expired, or has already been used.');
  const link = { token: 'fresh', login_id: cast.player.login.id, expires_at: state.clock.now() + 60_000 };
  state.passwordResets.push(link);
  await reader.page.goto('/forgot-password?token=fresh');
  await reader.sees('Reset link opened. Create a new password below.');
  await reader.fillAll({ 'New password': 'another one', 'Confirm password': 'another one' });
  loseAnswer('POST /auth/password-reset/confirm');
  await reader.press('UPDATE PASSWORD');
  await reader.sees(/^Could not reach the Kevrando server/);
  await reader.press('UPDATE PASSWORD');
  await reader.sees(/^An earlier try got no answer\. Log in with the new password/);
});
