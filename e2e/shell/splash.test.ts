import assert from 'node:assert/strict';
import { test } from 'node:test';

import { testApp } from '@e2e/testing/testApp';

test('the splash leads on when its bar is full, but not at once when the login ends on it', async (t) => {
  const { signIn, state, tolerate } = await testApp(t);
  const { page } = await signIn('guardian');
  await page.waitForURL('/home');
  await page.clock.install();
  await page.clock.pauseAt(Date.now() + 1000);
  const open = async () => {
    await page.goto('/');
    await page.getByText('INITIALIZING GAME').waitFor();
  };
  const path = () => new URL(page.url()).pathname;

  await open();
  await page.clock.runFor(2299);
  assert.equal(path(), '/');
  await page.clock.runFor(1);
  await page.waitForURL('/home');

  await open();
  await page.clock.runFor(2100);
  tolerate('status of 401');
  state.tokens = [];
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await page.waitForFunction('!JSON.stringify(localStorage).includes("accessToken")');
  await page.clock.runFor(349);
  assert.equal(path(), '/');
  await page.clock.runFor(1);
  await page.waitForURL('/welcome');
});
