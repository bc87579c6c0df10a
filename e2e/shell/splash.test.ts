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

test('the brand moves on without a jump when the login has been renewed behind it', async (t) => {
  const { signIn, state, delay, tolerate } = await testApp(t);
  // On a busy machine the token runs out again before the home has loaded.
  tolerate('status of 401');
  state.accessTokenSeconds = 1;
  const { page } = await signIn('guardian');
  await page.waitForURL('/home');
  await page.waitForTimeout(1100);

  delay('POST /auth/refresh', 800);
  await page.addInitScript(() => {
    const opacities: number[] = [];
    Object.assign(globalThis, { opacities });
    setInterval(() => {
      const word = [...document.querySelectorAll('#root div')].find(({ innerHTML }) => innerHTML === 'KEVRANDO');
      if (word || opacities.length > 0) opacities.push(word ? Number(getComputedStyle(word).opacity) : -1);
    }, 10);
  });
  await page.goto('/');
  await page.waitForURL('/home');
  const seen = await page.evaluate<number[]>('opacities');
  // In the end it gives way to the home.
  const opacities = seen.slice(0, seen.findLastIndex((opacity) => opacity >= 0) + 1);
  assert.equal(opacities.at(-1), 1);
  assert.deepEqual(
    opacities,
    opacities.toSorted((one, other) => one - other),
  );
});
