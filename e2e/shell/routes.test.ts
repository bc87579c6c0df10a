import assert from 'node:assert/strict';
import { test } from 'node:test';

import { academyId } from '@backend/seed/academies';
import { cast, PASSWORD } from '@backend/seed/logins';
import { testApp } from '@e2e/testing/testApp';

test('a screen gets the text that its address means, and nothing made of it', async (t) => {
  const { open } = await testApp(t);
  const { page } = await open('player', `/forgot-password?identifier=${encodeURIComponent('Turf %26 Track')}`);
  assert.equal(await page.getByLabel('Email address').inputValue(), 'Turf %26 Track');
});

test('signing in takes the place of the sign-in alone, and moves nobody who has left it', async (t) => {
  const { open, hang } = await testApp(t);
  const academy = `/academy/${academyId('monsoon')}`;
  const visitor = await open('player', academy);
  const { page } = visitor;
  await page.getByRole('button', { name: 'Select plan' }).first().click();
  const signIn = async () => {
    await page.getByText('Sign in to enroll').click();
    await visitor.fillAll({ 'Email or mobile': cast.guardian.login.email, Password: PASSWORD });
    await visitor.press('LOGIN');
  };

  const answer = hang('POST /auth/login');
  await signIn();
  await visitor.sees('LOGGING IN...');
  await page.goBack();
  answer();
  await visitor.sees('Enroll now');
  assert.equal(new URL(page.url()).pathname, academy);

  await page.evaluate('localStorage.clear()');
  await page.reload();
  await page.getByRole('button', { name: 'Select plan' }).first().click();
  await signIn();
  await page.waitForURL('/home');
  await page.goBack();
  await page.waitForURL(academy);
  await visitor.sees('Enroll now');
});

test('two quick clicks go back one screen', async (t) => {
  const { open } = await testApp(t);
  const academy = `/academy/${academyId('monsoon')}`;
  const visitor = await open('player', academy);
  await visitor.press('VIEW ALL REVIEWS');
  await visitor.page.getByRole('button', { name: 'Go back' }).dblclick();
  await visitor.page.waitForURL(academy);
  await visitor.press('VIEW ALL REVIEWS');
});

test('a fault in one record takes down its screen alone, which can be tried again', async (t) => {
  const { open, state, tolerate } = await testApp(t);
  tolerate('split is not a function');
  const academy = state.academies.find(({ id }) => id === academyId('monsoon'))!;
  const { sport_type } = academy;
  Object.assign(academy, { sport_type: 7 });
  const visitor = await open('player', `/academy/${academy.id}`);
  await visitor.sees('Could not show this screen');

  Object.assign(academy, { sport_type });
  await visitor.press('Try again');
  await visitor.sees('Baner Turf, Pune');

  Object.assign(academy, { sport_type: 7 });
  await visitor.page.reload();
  await visitor.press('Go back');
  await visitor.page.waitForURL('/welcome');
});
