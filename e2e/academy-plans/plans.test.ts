import assert from 'node:assert/strict';
import { test } from 'node:test';

import { academyId } from '@backend/seed/academies';
import { planId } from '@backend/seed/plans';
import { recordOf } from '@backend/state';
import { testApp } from '@e2e/testing/testApp';

test('a manager takes a plan off sale, brings it back, and deletes one that nobody has bought', async (t) => {
  const { signIn, state, fail, loseAnswer } = await testApp(t);
  // The words are the same beside every number.
  recordOf(state.plans, planId('monsoon', 'Weekend 8')).validity_days = 1;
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
  await seesNo('8 sessions • 1 days');
  await show('Archived');
  await sees('8 sessions • 1 days • Archived');
  loseAnswer('PATCH /academies/*');
  await choose('Weekend 8', 'Reactivate');
  await sees('Weekend 8 reactivated.');
  assert.ok(recordOf(state.plans, planId('monsoon', 'Weekend 8')).is_active);

  await choose('Pre-season 10', 'Delete');
  await sees('No archived plans');
  assert.ok(!state.plans.some(({ name }) => name === 'Pre-season 10'));
});

test('a plan goes from a template to the public page, and waits there for a batch', async (t) => {
  const { signIn, state, open } = await testApp(t);
  for (const batch of state.batches) batch.is_active = false;
  const { page, press, fill, sees, seesNo } = await signIn('owner', '/plans');

  await press(/^24 Sessions/);
  await fill('Price (₹)', '4,500');
  await press('Preview Plan');
  await sees('INR 4,500');
  await page.getByRole('dialog').getByRole('button', { name: 'Create Plan' }).click();
  await sees('Pro Plan created.');
  await sees('Create a new player-facing package.');
  const player = await open('player', `/academy/${academyId('monsoon')}?section=plans`);
  await player.sees('Pro Plan');

  await page.getByRole('button', { name: 'Create Football batch', exact: true }).click();
  await page.waitForURL('/partner-batch-editor?sportType=football');
  await fill('Batch name', 'Floodlight juniors');
  await page.getByRole('checkbox', { name: 'Mon' }).click();
  await press('Select session time');
  await press('CONFIRM TIME');
  await page.getByRole('button', { name: 'Create batch', exact: true }).filter({ visible: true }).click();
  await page.waitForURL('/plans');
  await seesNo('Plan saved - schedule required');
  await seesNo('Schedule required');
});

test('a plan that has players changes in what may change, and no refusal loses what was entered', async (t) => {
  const { signIn, state, tolerate } = await testApp(t);
  const { page, press, fill, sees } = await signIn('owner', '/plans');
  const edit = async (plan: string) => {
    await press(`Edit and preview ${plan}`);
    await press('Edit Plan');
  };
  const name = page.getByLabel('Plan Name');

  await edit('Weekend 8');
  await sees(/^Sessions and validity are locked/);
  assert.ok(!(await page.getByLabel('Validity (Days)').isEditable()));
  await fill('Price (₹)', '2600.5');
  await fill('Plan Name', 'Evening 12');
  tolerate('status of 409');
  await press('Save Changes');
  await sees('An active plan with this name exists already.');
  await page.waitForFunction(() => {
    const { top, bottom } = document.querySelector('[aria-label="Plan Name"]')!.getBoundingClientRect();
    return top > 0 && bottom < innerHeight;
  });
  await fill('Plan Name', 'Weekend 9');
  // Meanwhile another manager changes it, too.
  const plan = recordOf(state.plans, planId('monsoon', 'Weekend 8'));
  plan.benefits = ['New turf'];

  await edit('Match Fit 24');
  await press('Continue editing');
  assert.equal(await name.inputValue(), 'Weekend 9');
  await press('Save Changes');
  await sees('Weekend 9 updated.');
  assert.deepEqual([plan.price_minor, plan.session_count, plan.benefits], [260_050, 8, ['New turf']]);
});

test('a plan is created once, although the first answer gets lost', async (t) => {
  const { signIn, state, hang } = await testApp(t, { startsAt: '2026-03-02T17:00:00+05:30' });
  const { page, press, fill, sees } = await signIn('owner', '/plans');
  await press(/^Monthly/);
  await fill('Price (₹)', '0');
  const answer = hang('POST /academies/*');
  await press('Create Plan');
  await page.clock.fastForward(31_000);
  await sees(/took too long to respond/);
  answer();
  await page.waitForTimeout(100);
  await fill('Plan Name', 'Monsoon Month');
  await fill('Price (₹)', '2,900');
  await press('Create Plan');
  await sees('Monsoon Month created.');
  const made = state.plans.filter(({ name }) => /Month/.test(name) && name !== 'Football Month');
  assert.deepEqual(
    made.map(({ name, price_minor }) => [name, price_minor]),
    [['Monsoon Month', 290_000]],
  );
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
