import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type Locator } from 'playwright-core';

import { testApp } from '@e2e/testing/testApp';

/** Batches train on it. */
const MONDAY = '2026-03-02T17:00:00+05:30';

/** With a finger that stops before it lets go. */
async function dragUp(what: Locator, distance: number) {
  const screen = await what.page().context().newCDPSession(what.page());
  const { x, y, width, height } = (await what.boundingBox())!;
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', way?: number) =>
    screen.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: way === undefined ? [] : [{ x: x + width / 2, y: y + height / 2 - way }],
    });
  await touch('touchStart', 0);
  for (let way = 10; way <= distance; way += 10) await touch('touchMove', way);
  await what.page().waitForTimeout(100);
  await touch('touchEnd');
}

test('a manager lets a batch rest, brings it back, and deletes one that has no history', async (t) => {
  const { signIn, state, fail, hang, loseAnswer, tolerate } = await testApp(t, { startsAt: MONDAY });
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
  loseAnswer('PATCH /academies/*');
  await press('Reactivate batch');
  await press(/^Reactivate$/);
  await sees('Under 12, evening is available for attendance again.');
  await seesNo(/^Under 12, evening$/);

  // Its first answer is lost: the second try still ends well.
  const answer = hang('DELETE /academies/*');
  const deleteBatch = async () => {
    await choose('Goalkeepers, sunrise', 'Delete permanently');
    await page.getByLabel('Delete batch?').getByRole('button', { name: 'Delete permanently' }).click();
    await seesNo(/This action cannot be undone/);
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

test('a new batch comes to its first session on the evening on which it was made', async (t) => {
  const { signIn, open, state, hang, loseAnswer } = await testApp(t, { startsAt: MONDAY });
  const owner = await signIn('owner', '/partner-batches');
  const { page, press, fill, sees } = owner;
  const wheel = (name: string) => page.getByRole('slider', { name });
  const shows = (name: string, value: string) =>
    wheel(name)
      .and(page.locator(`[aria-valuetext="${value}"]`))
      .waitFor();

  await press('Create batch');
  await fill('Batch name', ' Night goals ');
  await page.getByRole('checkbox', { name: 'Fri' }).click();
  await page.getByRole('checkbox', { name: 'Mon' }).click();

  // By keyboard, mouse and finger.
  await press('Select session time');
  await press(/^Starts/);
  await wheel('Hour').press('ArrowDown');
  await shows('Hour', '8');
  await wheel('AM or PM').getByText('PM').click();
  await shows('AM or PM', 'PM');
  await dragUp(wheel('Minute'), 80);
  await shows('Minute', '30');
  await sees('8:30 pm – 10:00 pm');
  await press('2 hrs');
  await press('CONFIRM TIME');
  await sees('8:30 pm – 10:30 pm');

  // Its first answer is lost: the second try doesn't make another one.
  const answer = hang('POST /academies/*');
  await page.getByRole('button', { name: 'Create batch' }).filter({ visible: true }).click();
  await sees('Saving...');
  await page.clock.fastForward(31_000);
  await sees(/took too long to respond/);
  answer();
  await fill('Batch name', 'Night goalkeepers');
  await page.getByRole('button', { name: 'Create batch' }).filter({ visible: true }).click();
  await page.waitForURL('/partner-batches');
  const made = state.batches.filter(({ name }) => name.startsWith('Night'));
  assert.deepEqual(
    made.map(({ name, schedule_summary }) => [name, schedule_summary]),
    [['Night goalkeepers', 'Mon, Fri • 20:30 - 22:30']],
  );
  loseAnswer('POST */sessions');
  await press('Open attendance of Night goalkeepers');
  await page.waitForURL('/coach-attendance?**');

  const player = await open('player', `/academy/${made[0]!.academy_id}/batch/${made[0]!.id}`);
  await player.sees('8:30 PM – 10:30 PM');
  await player.sees('MON');
});

test('a batch is changed only once it has loaded, and a return to it keeps what is unsaved', async (t) => {
  const { signIn, state, fail, requests } = await testApp(t, { startsAt: MONDAY });
  const { page, press, sees, fill, pressNotification } = await signIn('owner', '/partner-batches');
  const batch = state.batches.find(({ name }) => name === 'Under 12, evening')!;
  const recover = fail('GET /academies/*/batches', 503, 'The server rests.');
  await press('Manage Under 12, evening');
  await press('Edit batch');
  await sees('The server rests.');
  assert.equal(
    await page
      .getByRole('button', { name: /^(Save|Create)/ })
      .filter({ visible: true })
      .count(),
    0,
  );
  recover();
  await press('Try again');

  const save = page.getByRole('button', { name: 'Save changes' });
  await fill('Batch name', 'Under 12, evening ');
  assert.ok(await save.isDisabled());
  await press('Open to all players');
  await sees(/will unassign current members/);
  await press('Assignment-based');
  await fill('Batch name', 'Under 12, late');

  // Meanwhile somebody else changes it.
  batch.level = 'Advanced';
  const loads = () => requests.filter(({ method, path }) => method === 'GET' && path.endsWith('/batches')).length;
  await pressNotification({ notificationType: 'announcement', url: '/partner-corrections' });
  await page.waitForURL('/partner-corrections**');
  const before = loads();
  await page.goBack();
  await page.waitForURL('/partner-batch-editor**');
  while (loads() === before) await page.waitForTimeout(20);
  await save.click();
  await page.waitForURL('/partner-batches');
  assert.deepEqual([batch.name, batch.level], ['Under 12, late', 'Advanced']);
});
