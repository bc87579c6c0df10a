import assert from 'node:assert/strict';
import { test } from 'node:test';

import { planId } from '@backend/seed/plans';
import { recordOf } from '@backend/state';
import { testApp } from '@e2e/testing/testApp';

test('a manager takes a plan off sale, brings it back, and deletes one that nobody has bought', async (t) => {
  const { signIn, state, fail } = await testApp(t);
  const { page, press, sees, seesNo } = await signIn('owner', '/plans');
  const show = (status: string) => page.getByRole('tab', { name: status }).click();
  const choose = async (plan: string, action: string) => {
    await press(`Edit and preview ${plan}`);
    await press(`${action} Plan`);
    await press(new RegExp(`^${action}$`));
  };

  const recover = fail('PATCH /academies/*', 503, 'The server rests.');
  await choose('Weekend 8', 'Archive');
  await sees('The server rests.');
  recover();
  await choose('Weekend 8', 'Archive');
  await sees('Weekend 8 archived. View it under Archived plans.');
  await seesNo('8 sessions • 45 days');
  await show('Archived');
  await sees('8 sessions • 45 days • Archived');
  await choose('Weekend 8', 'Reactivate');
  await sees('Weekend 8 reactivated.');
  assert.ok(recordOf(state.plans, planId('monsoon', 'Weekend 8')).is_active);

  await choose('Pre-season 10', 'Delete');
  await sees('No archived plans');
  assert.ok(!state.plans.some(({ name }) => name === 'Pre-season 10'));
});

test('a coach sees the plans, and is offered nothing that only managers may do', async (t) => {
  const { signIn, state } = await testApp(t);
  for (const batch of state.batches) batch.is_active = false;
  const { page, press, sees } = await signIn('coach', '/plans');
  await sees('View only');
  await sees('Enrollment is paused until an active Football batch is created.');
  await press('Preview Weekend 8');
  await sees('Two coaches on the pitch');
  const offered = page.getByRole('button', { name: /Edit|Archive|Delete|validity|Create/ });
  const ways = page.getByRole('link', { name: /players/ });
  assert.deepEqual([await offered.count(), await ways.count()], [0, 0]);
});
