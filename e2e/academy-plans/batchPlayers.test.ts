import assert from 'node:assert/strict';
import { test } from 'node:test';

import { batchId } from '@backend/seed/batches';
import { playerId } from '@backend/seed/players';
import { recordOf } from '@backend/state';
import { testApp } from '@e2e/testing/testApp';

const address = (batch: string) => `/partner-batch-players?batchId=${batch}`;

test('a roster that was not read can neither be ticked nor saved', async (t) => {
  const { signIn, state, fail, requests } = await testApp(t);
  const id = batchId('monsoon', 'Under 16, evening');
  const members = () => state.enrollments.filter(({ assigned_batch_id }) => assigned_batch_id === id).length;
  const before = members();

  const recover = fail('GET /academies/*/batches/*/memberships', 503, 'The server rests.');
  const { page, press, sees } = await signIn('owner', '/partner-batches');
  await press('Manage Under 16, evening');
  await press('Manage players');
  await sees('The server rests.');
  assert.equal(await page.getByRole('checkbox').count(), 0);
  assert.equal(await page.getByRole('button', { name: /SAVE/ }).count(), 0);
  recover();
  await press('Try again');
  await sees('NO CHANGES TO SAVE');
  await page.getByRole('tab', { name: `Added players (${before})` }).click();
  await page.getByRole('checkbox', { name: /^Remove Zoya Sheikh/ }).click();
  await sees('Will be removed from this batch');

  await press('Go back');
  await press('Discard');
  await page.waitForURL('/partner-batches');
  assert.equal(members(), before);
  assert.ok(!requests.some(({ method }) => method === 'PATCH'));
});

test('a roster of two hundred gains a player of another batch, loses one, and is saved once', async (t) => {
  const { signIn, state, requests, fail } = await testApp(t);
  const id = batchId('monsoon', 'Under 16, evening');
  const member = state.enrollments.find(({ assigned_batch_id }) => assigned_batch_id === id)!;
  while (state.enrollments.filter(({ assigned_batch_id }) => assigned_batch_id === id).length < 200) {
    state.enrollments.push({ ...member, id: state.newId() });
  }
  const aarav = state.enrollments.findLast(
    ({ player_id }) => recordOf(state.players, player_id).full_name === 'Aarav Iyer',
  )!;

  const { page, press, sees, fill } = await signIn('owner', address(id));
  const player = (action: string) => page.getByRole('checkbox', { name: new RegExp(`^${action}`) }).first();
  const tab = (name: string) => page.getByRole('tab', { name }).click();
  await fill('Search active players', 'aarav');
  await player('Add Aarav Iyer').click();
  await press('Keep current batch');
  await player('Add Aarav Iyer').click();
  await press('Move player');
  await sees('Will move from Under 12, evening');
  await tab('Added players (200)');
  await fill('Search added players', 'zoya');
  await player('Remove Zoya Sheikh').click();
  await sees('Will be removed from this batch');

  // Meanwhile another manager adds somebody.
  state.enrollments.push({ ...member, id: state.newId() });
  const recover = fail('PATCH /academies/*', 503, 'The server rests.');
  await press('SAVE PLAYER ASSIGNMENTS');
  await sees('The server rests.');
  recover();
  await press('SAVE PLAYER ASSIGNMENTS');
  await sees('The Added players tab now reflects the saved batch roster.');
  await sees('NO CHANGES TO SAVE');
  const saved = requests.filter(({ method, status }) => method === 'PATCH' && status === 200);
  assert.equal(saved.length, 1);
  assert.equal(aarav.assigned_batch_id, id);
  assert.equal(state.enrollments.filter(({ assigned_batch_id }) => assigned_batch_id === id).length, 201);

  // Who has left can be taken back.
  await tab('Browse');
  await player('Add Zoya Sheikh').click();
  await sees('Will be added to this batch');
});

test('a player whom a colleague has placed meanwhile is moved only when that is wanted', async (t) => {
  const { signIn, state } = await testApp(t);
  const id = batchId('monsoon', 'Under 12, evening');
  const colleagues = batchId('monsoon', 'Under 16, evening');
  const plan = state.enrollments.findLast(({ player_id }) => player_id === playerId('Zoya Sheikh'))!;
  plan.assigned_batch_id = null;

  const { page, press, sees } = await signIn('owner', address(id));
  const addZoya = () => page.getByRole('checkbox', { name: /^Add Zoya Sheikh/ }).click();
  await addZoya();
  await sees('Will be added to this batch');
  plan.assigned_batch_id = colleagues;
  await press('SAVE PLAYER ASSIGNMENTS');
  await sees(/Zoya Sheikh has been assigned to Under 16, evening/);
  await press('Keep current batch');
  await sees('Current batch: Under 16, evening');
  assert.equal(plan.assigned_batch_id, colleagues);

  await addZoya();
  await press('Move player');
  await press('SAVE PLAYER ASSIGNMENTS');
  await sees('NO CHANGES TO SAVE');
  assert.equal(plan.assigned_batch_id, id);
});
