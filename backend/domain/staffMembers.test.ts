/*
 * Checks who may change or remove an administrator, by taking one staff record from draft through
 * invitation and acceptance to a grant, a demotion and a removal. The steps share one state and
 * build on each other, so their order matters.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type NewStaffMember } from '@/core/api/records/staff';
import { academyId } from '@backend/seed/academies';
import { cast } from '@backend/seed/logins';
import { recordOf } from '@backend/state';
import { testBackend } from '@backend/testing/testBackend';

import { membersWith } from './rights';
import { acceptStaffInvitation, inviteToStaff } from './staffInvitations';
import { addStaff, changeStaff, removeStaff } from './staffMembers';

test('administrators manage coaches, and only the owner manages them', async (t) => {
  const { state } = await testBackend(t);
  const [owner] = membersWith(state, academyId('monsoon'), ['academy_owner']);
  const admin = state.staff.find(({ user_id }) => user_id === cast.admin.login.id)!;
  const login = recordOf(state.logins, cast.independentCoach.login.id);
  const { full_name, email, phone } = login;
  const role = { staff_role: 'academy_admin', assigned_sports: [], permissions: {} } satisfies Partial<NewStaffMember>;
  const { id } = addStaff(state, admin, { full_name, email, phone, ...role });
  const other = recordOf(state.staff, id);
  inviteToStaff(state, other, admin.user_id!);
  // Inviting pushes to the end of the list, so the last invitation is the new one. Accepting by id
  // works only because the draft was tied to this login by its email.
  acceptStaffInvitation(state, login, state.staffInvitations.at(-1)!.id);

  const manageStaff = { ...role, permissions: { manage_staff_invites: true } };
  const becomeCoach = { ...role, staff_role: 'coach' as const };
  assert.throws(() => removeStaff(state, admin, id), { status: 403 });
  assert.throws(() => changeStaff(state, admin, id, becomeCoach), { status: 403 });
  // The role stays the same here, so it is the permission, which the admin lacks, that causes the
  // refusal.
  assert.throws(() => changeStaff(state, admin, id, manageStaff), /which you don't have yourself/);
  assert.equal(changeStaff(state, owner!, id, manageStaff).permissions?.manage_staff_invites, true);
  changeStaff(state, owner!, id, becomeCoach);
  // The same call was refused above; it passes now that the record is a coach's.
  removeStaff(state, admin, id);
  assert.ok(!state.staff.includes(other));
});
