import assert from 'node:assert/strict';
import { test } from 'node:test';

import { acceptStaffInvite, outstandingInvitation } from '@backend/domain/staffInvitations';
import { cast } from '@backend/seed/logins';
import { testApp } from '@e2e/testing/testApp';

test('a right that is given or taken back counts on the phone that is in use', async (t) => {
  const { signIn, state, tolerate } = await testApp(t);
  const owner = await signIn('owner', '/partner-staff');
  const admin = await signIn('admin', '/partner-staff');
  await admin.sees('Staff permission needed');
  const record = state.staff.find(({ user_id }) => user_id === cast.admin.login.id)!;

  await owner.press('Options for Priya Nambiar');
  await owner.press('Manage staff');
  await owner.page.getByRole('switch', { name: 'Manage staff and invites' }).click();
  // Meanwhile another right has changed.
  record.permissions = { ...record.permissions, view_revenue_payments: false };
  await owner.press('SAVE CHANGES');
  await owner.readsAlert('Staff changes saved.');
  assert.deepEqual([record.permissions.manage_staff_invites, record.permissions.view_revenue_payments], [true, false]);

  // Somebody takes back what has been given, and the next save doesn't give it again.
  record.permissions = { ...record.permissions, manage_staff_invites: false };
  await owner.page.getByRole('switch', { name: 'Manage payout account' }).click();
  await owner.press('SAVE CHANGES');
  await owner.sees('Staff changes saved.');
  assert.deepEqual([record.permissions.manage_staff_invites, record.permissions.manage_payout_account], [false, true]);

  record.permissions = { ...record.permissions, manage_staff_invites: true };
  await admin.page.reload();
  await admin.goTo('/partner-staff');
  await admin.press('Options for Vikram Salunkhe');
  await admin.press('Remove from academy');
  record.permissions = {};
  tolerate('status of 403');
  await admin.press(/^Remove$/);
  await admin.sees('Staff permission needed');
  assert.ok(state.staff.some(({ user_id }) => user_id === cast.coach.login.id));
});

test('a removed coach is shut out on the phone in the hand, and the batches are free', async (t) => {
  const { signIn, state, tolerate, fail } = await testApp(t);
  const coach = await signIn('coach', '/partner-batches');
  await coach.sees('Sunday match');
  const { page, press, sees, seesNo } = await signIn('owner', '/partner-staff');
  await press('Options for Vikram Salunkhe');
  await press('Remove from academy');
  const recover = fail('DELETE /academies/*', 503, 'The server rests.');
  await press(/^Remove$/);
  await sees('The server rests.');
  recover();
  await press(/^Remove$/);
  await sees('Vikram Salunkhe was removed from the academy.');
  await seesNo(/^Vikram Salunkhe$/);
  assert.ok(state.batches.every(({ coach_user_id }) => coach_user_id !== cast.coach.login.id));

  tolerate('status of 403');
  await coach.goTo('/batches');
  await coach.page.waitForURL('/home');

  // Who has left can't be managed, but taken off the list.
  await press('Options for Imran Sheikh');
  await sees('Remove from academy');
  assert.equal(await page.getByRole('button', { name: 'Manage staff' }).count(), 0);
});

test('who accepts an invitation while it is revoked stays', async (t) => {
  const { signIn, state } = await testApp(t);
  const invited = state.logins.find(({ full_name }) => full_name === 'Kavita Rao')!;
  const record = state.staff.find(({ invitee }) => invitee?.email === invited.email)!;
  const { press, sees, readsAlert } = await signIn('owner', '/partner-staff');
  await press('Options for Kavita Rao');
  await press('Revoke invite');
  acceptStaffInvite(state, invited, outstandingInvitation(state, record)!.token!);
  await press(/^Revoke$/);
  await readsAlert('Kavita Rao has accepted the invitation, and stays.');
  assert.ok(state.staff.includes(record));

  await press('Options for Kavita Rao');
  await sees('Remove from academy');
});

test('an administrator who becomes a coach has new batches, and no part in the management', async (t) => {
  const { signIn, state, loseAnswer } = await testApp(t);
  const { id } = cast.admin.login;
  const record = state.staff.find(({ user_id }) => user_id === id)!;
  const sunday = state.batches.find(({ name }) => name === 'Sunday match')!;
  for (let count = 1; count <= 200; count += 1) {
    state.batches.push({ ...sunday, id: state.newId(), name: `Morning ${count}`, coach_user_id: null });
  }
  const admin = await signIn('admin', '/partner-staff');
  await admin.sees('Staff permission needed');
  const owner = await signIn('owner', '/partner-staff');
  await owner.press('Options for Priya Nambiar');
  await owner.press('Manage staff');

  // Who thinks better of a change whose answer got lost can take it back.
  await owner.press(/^Coach$/);
  loseAnswer('PATCH */staff/*');
  await owner.press('SAVE CHANGES');
  await owner.sees(/Could not reach the Kevrando server/);
  assert.equal(record.staff_role, 'coach');
  await owner.press(/^Academy Admin/);
  await owner.press('SAVE CHANGES');
  await owner.readsAlert('Staff changes saved.');
  assert.equal(record.staff_role, 'academy_admin');

  await owner.press(/^Coach$/);
  await owner.press('Assign batches');
  const { y } = (await owner.page.getByRole('button', { name: 'DONE' }).boundingBox())!;
  assert.ok(y < 800);
  await owner.page.getByRole('checkbox', { name: 'Sunday match' }).click();
  await owner.scrollTo('Morning 200');
  await owner.press('DONE');
  await owner.sees('Assigned batches (1)');
  // Another manager gives one, too.
  state.batches.find(({ name }) => name === 'Floodlight five-a-side')!.coach_user_id = id;
  await owner.press('SAVE CHANGES');
  await owner.sees('Assigned batches (2)');
  // What is taken off and put back is no change.
  const save = owner.page.getByRole('button', { name: 'SAVE CHANGES' });
  await owner.press('Assign batches');
  await owner.page.getByRole('checkbox', { name: 'Sunday match' }).click();
  assert.ok(await save.isEnabled());
  await owner.page.getByRole('checkbox', { name: 'Sunday match' }).click();
  await owner.press('DONE');
  assert.ok(await save.isDisabled());
  assert.deepEqual([record.staff_role, record.permissions.manage_plans], ['coach', undefined]);
  assert.equal(sunday.coach_user_id, id);

  await admin.page.reload();
  await admin.sees('Next session');
  await admin.goTo('/partner-staff');
  await admin.page.waitForURL('/home');
});

test('who has another role is looked after as a coach, and who has no login takes no batch away', async (t) => {
  const { signIn, state } = await testApp(t);
  const coach = state.staff.find(({ user_id }) => user_id === cast.coach.login.id)!;
  const draft = state.staff.find(({ status, academy_id }) => status === 'pending' && academy_id === coach.academy_id)!;
  const invitee = { full_name: 'Meera Joshi', email: 'meera@example.com', phone: '+919822011223' };
  const helper = {
    ...coach,
    id: state.newId(),
    user_id: null,
    staff_role: 'employee',
    permissions: {},
    invitee,
  } as const;
  state.staff.push(helper);
  draft.staff_role = 'employee';

  const { goTo, press, sees, readsAlert, page } = await signIn('owner', `/partner-staff-invite?staffId=${draft.id}`);
  await sees('Invitation details');
  await goTo(`/partner-manage-staff?staffId=${helper.id}`);
  await press('Assign batches');
  const sunday = page.getByRole('checkbox', { name: 'Sunday match' });
  await sunday.click();
  await press('DONE');
  await press('SAVE CHANGES');
  await readsAlert('Unable to identify this staff login for batch assignment.');
  assert.equal(state.batches.find(({ name }) => name === 'Sunday match')!.coach_user_id, coach.user_id);

  await press('Assign batches');
  await sunday.click();
  await press('DONE');
  await press('SAVE CHANGES');
  await sees('Staff changes saved.');
  assert.equal(state.staff.find(({ id }) => id === helper.id)!.staff_role, 'coach');
});
