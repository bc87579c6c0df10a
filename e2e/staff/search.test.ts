import assert from 'node:assert/strict';
import { test } from 'node:test';

import { readCoachProfile } from '@/staff/profile/readCoachProfile';
import { cast } from '@backend/seed/logins';
import { recordOf } from '@backend/state';
import { testApp } from '@e2e/testing/testApp';

const FIELD = 'Find coaches or partner staff';

test('an owner finds a registered coach, reads the profile and invites the coach', async (t) => {
  const { signIn, state, fail } = await testApp(t);
  const { page, press, fill, sees, seesNo } = await signIn('owner', '/partner-staff');
  await press('Find registered staff');
  await sees('Registered Coaches');
  await sees('Vikram Salunkhe');
  await press('Admin + Coach');
  await sees('Priya Nambiar');
  await seesNo('Vikram Salunkhe');
  await press('Coaches');
  await sees('Vikram Salunkhe');

  await fill(FIELD, 's');
  await sees('Type at least 2 characters');
  const recover = fail('GET /academies/*', 503, 'The server rests.');
  await fill(FIELD, ' Sana ');
  await sees('The server rests.');
  recover();
  await press('Retry');
  await sees('Sana Qureshi');
  await page.getByLabel(FIELD, { exact: true }).press('Enter');
  await press('Remove Sana from recent searches');
  await seesNo('Recent Searches');

  await press(/^Sana Qureshi/);
  await sees('Badminton coach');
  await press('Invite to academy');
  await press('INVITE COACH');
  await sees('INVITE SENT');
  await press('Done');
  await sees('Prep progress');
  await press('Options for Sana Qureshi');
  await sees('Manage invite');
  const record = state.staff.findLast(({ user_id }) => user_id === cast.independentCoach.login.id)!;
  assert.deepEqual([record.status, record.assigned_sports], ['pending', ['football']]);
});

test('a link shows those whom it means under their own names, and invites them as coaches', async (t) => {
  const { signIn } = await testApp(t);
  const { email, full_name, id } = cast.independentCoach.login;
  const invite = (address: string) =>
    `/partner-staff-invite?candidateName=Vikram%20Salunkhe&candidateRole=academy_admin&candidateEmail=${address}`;
  const { sees, seesNo, goTo } = await signIn('owner', invite(email));
  await sees(full_name);
  await sees('Role: Coach');
  await seesNo('Vikram Salunkhe');
  await goTo(invite('nobody@example.com'));
  await sees('No Kevrando Partner account has this email address.');
  await goTo(`/partner-public-staff-profile?fullName=Vikram%20Salunkhe&userId=${id}`);
  await sees('Badminton coach');
  await sees(full_name);
  await seesNo('Vikram Salunkhe');
});

test("a member's profile shows one person at a time, and opens certificates", async (t) => {
  const { signIn, state, hang } = await testApp(t);
  const coach = recordOf(state.logins, cast.coach.login.id);
  const certificate = { id: '1', name: 'Diploma', document_name: 'diploma', document_url: coach.profile_image_url };
  coach.coach_profile = readCoachProfile({ certificates: [certificate] });
  const idOf = (userId: string) => state.staff.find(({ user_id }) => user_id === userId)!.id;

  const { page, press, sees, seesNo, goTo } = await signIn('owner', '/partner-staff');
  await press('Options for Vikram Salunkhe');
  await press('View profile');
  await sees('Completed sessions');
  await page.getByRole('link', { name: 'View Diploma document' }).click();
  await page.waitForFunction('phone.openedDocuments.length === 1');

  const answer = hang('GET /academies/*/staff');
  await goTo(`/partner-staff-profile?staffId=${idOf(cast.admin.login.id)}`);
  await seesNo('Diploma');
  answer();
  await sees('Priya Nambiar');
  await press('Manage staff');
  await sees('Specific permissions');

  state.staff = state.staff.filter(({ user_id }) => user_id !== cast.admin.login.id);
  await press('Go back');
  await sees('This staff member is no longer linked to this academy.');
  await sees('Priya Nambiar');
});
