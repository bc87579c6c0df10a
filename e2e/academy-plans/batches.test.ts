import assert from 'node:assert/strict';
import { test } from 'node:test';

import { testApp } from '@e2e/testing/testApp';

/** Batches train on it. */
const MONDAY = '2026-03-02T17:00:00+05:30';

test('a manager lets a batch rest, brings it back, and deletes one that has no history', async (t) => {
  const { signIn, state, fail, hang, tolerate } = await testApp(t, { startsAt: MONDAY });
  const { page, press, sees, seesNo } = await signIn('owner', '/partner-batches');
  const choose = async (batch: string, action: string) => {
    await press(`Manage ${batch}`);
    await press(action);
  };

  await choose('Under 12, evening', 'Deactivate batch');
  const recover = fail('PATCH /academies/*', 503, 'The server rests.');
  await press(/^Deactivate$/);
  await sees('The server rests.');
  recover();
  await choose('Under 12, evening', 'Deactivate batch');
  await press(/^Deactivate$/);
  await sees('Under 12, evening is hidden from active attendance while its history remains safe.');
  await press(/^Inactive$/);
  await press('Manage Under 12, evening');
  await sees('Players are assigned to this batch.');
  assert.equal(await page.getByRole('button', { name: 'Delete permanently' }).count(), 0);
  await press('Reactivate batch');
  await press(/^Reactivate$/);
  await seesNo(/^Under 12, evening$/);

  // Its first answer is lost: the second try still ends well.
  const answer = hang('DELETE /academies/*');
  const deleteBatch = async () => {
    await choose('Goalkeepers, sunrise', 'Delete permanently');
    await page.getByLabel('Delete batch?').getByRole('button', { name: 'Delete permanently' }).click();
  };
  await deleteBatch();
  await page.clock.fastForward(31_000);
  await sees(/took too long to respond/);
  answer();
  await page.waitForTimeout(100);
  assert.ok(!state.batches.some(({ name }) => name === 'Goalkeepers, sunrise'));
  tolerate('status of 404');
  await deleteBatch();
  await sees('Goalkeepers, sunrise was permanently removed.');
  await sees('No batches found');
});

test('a coach sees the batches, and opens the attendance of today', async (t) => {
  const { signIn } = await testApp(t, { startsAt: MONDAY });
  const { page, press, sees, fill } = await signIn('coach', '/partner-batches');
  await sees('Sunday match');
  const offered = await page.getByRole('button', { name: /Manage|Create|details/ }).count();
  assert.equal(offered, 0);
  await fill('Search batches...', 'under 16');
  await press('Open attendance');
  await page.waitForURL('/coach-attendance?**');
});
