import assert from 'node:assert/strict';
import { test } from 'node:test';

import { testApp } from '@e2e/testing/testApp';

test('a coach reads what a player has left; a manager also opens the plan, and follows it to its batch', async (t) => {
  const { signIn, fail } = await testApp(t, { startsAt: '2026-03-05T10:00:00+05:30' });
  const coach = await signIn('coach', '/players');
  await coach.press("View Aarav Iyer's academy history");
  await coach.sees('8/12 left');
  assert.equal(await coach.page.getByRole('button', { name: /^View attendance/ }).count(), 0);
  await coach.page.getByRole('tab', { name: 'Tournaments' }).click();
  await coach.sees('Tournament history');

  const { page, press, sees } = await signIn('admin', '/players');
  const recover = fail('GET /players/*/history', 503, 'The server rests.');
  await press("View Aarav Iyer's academy history");
  await sees('The server rests.');
  recover();
  await press('Try again');
  await press('View attendance for Evening 12');
  await page.getByLabel('8 of 12 plan sessions remaining').waitFor();
  await sees('Marked by Vikram Salunkhe');
  await press('Open Under 12, evening batch');
  await page.waitForURL(/partner-batch-editor/);
  await press('Go back');

  await press('Adjust validity for Aarav Iyer');
  await press('Rain closure');
  await press('Review adjustment');
  await press('Confirm adjustment');
  await press('Done');
  await press('Go back');
  await sees('PLAYER HISTORY');
  await sees('21 Feb 2026 - 6 Apr 2026');
});
