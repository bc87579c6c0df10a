import assert from 'node:assert/strict';
import { test } from 'node:test';

import { testApp } from '@e2e/testing/testApp';

test("a coach's next session moves on with the clock, and leads to its attendance", async (t) => {
  // A Monday.
  const { signIn } = await testApp(t, { startsAt: '2026-03-02T17:30:00+05:30' });
  const { page, sees, press, goTo } = await signIn('coach');
  await sees('Under 12, evening');
  await page.clock.fastForward('50:00');
  await sees('Under 16, evening');
  await press('Open attendance');
  await page.waitForURL('/coach-attendance?**');
  const { searchParams } = new URL(page.url());
  assert.deepEqual([searchParams.get('batchName'), searchParams.get('sport')], ['Under 16, evening', 'Football']);

  await goTo('/home');
  // A request that is still under way would run out of time.
  await sees('Under 16, evening');
  await page.clock.fastForward('02:00:00');
  await sees('Floodlight five-a-side');
  await press('View schedule');
  await page.waitForURL('/batches');
});

test('partners are led to the first gap of their profiles', async (t) => {
  const { signIn } = await testApp(t);
  const owner = await signIn('ownerOfTwo');
  await owner.press('Get started');
  await owner.sees('2 items remain: Academy description and Background image.');
  await owner.press('Continue profile');
  await owner.page.waitForURL('/register?mode=edit&step=1**');

  const coach = await signIn('independentCoach');
  await coach.press(/^Coach profile \d+% complete/);
  await coach.page.waitForURL('/coach-profile');
});
