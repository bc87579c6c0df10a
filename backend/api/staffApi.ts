/*
 * Declares the routes by which an academy manages its staff, and the one that lists the academies
 * of a login. The schemas check a body or query first, then the handler gives it to the domain
 * function that does the work. Adding, changing and removing also receive `member`, the one who
 * asks, since what may be done depends on that person's own rights.
 */
import { z } from 'zod';

import { type staffApi as client } from '@/core/api/staffApi';
import { staffRolePermissions } from '@/core/domain/staffRoles';
import { approvedAcademy } from '@backend/domain/academies';
import { membershipsOf } from '@backend/domain/staff';
import { inviteToStaff } from '@backend/domain/staffInvitations';
import { addStaff, candidatesFor, changeStaff, removeStaff, staffOf } from '@backend/domain/staffMembers';
import { type Answers, signedIn, staffWith } from '@backend/http/operation';
import { recordOf } from '@backend/state';

import { email, filledText, filter, phone, sportId } from './fields';

const manager = staffWith('manage_staff_invites');

/**
 * The owner is no choice here, so no request can make someone an owner.
 */
const staff_role = z.enum(['academy_admin', 'coach']);
/**
 * Collected from the permissions of all roles, so a key added to that table is accepted here
 * without a change.
 */
const permission = z.enum(
  Object.values(staffRolePermissions)
    .flat()
    .map(({ key }) => key),
);
/**
 * `partialRecord` lets a request name just some permissions. Role and sports have no such leave,
 * so a PATCH sends them too.
 */
const assignment = {
  staff_role,
  assigned_sports: z.array(sportId),
  permissions: z.partialRecord(permission, z.boolean()),
};
/**
 * Null stands for an email or phone number that isn't known.
 */
const person = { full_name: filledText('Enter the full name.'), email: email.nullable(), phone: phone.nullable() };

export const staffApi = {
  listMyAcademies: signedIn('GET /staff/me/academies', {}, ({ state, login }) => membershipsOf(state, login)),
  listStaff: manager('GET /academies/:academyId/staff', {}, ({ state, academy }) => staffOf(state, academy.id)),
  searchCandidates: manager(
    'GET /academies/:academyId/staff/candidates',
    { query: { role: staff_role, q: filter } },
    // Anyone can apply for an academy. How to reach all coaches is for those that were approved.
    ({ state, academy, query }) => candidatesFor(state, approvedAcademy(state, academy.id).id, query),
  ),
  createStaff: manager(
    'POST /academies/:academyId/staff',
    { body: { ...person, ...assignment } },
    ({ state, member, body }) => addStaff(state, member, body),
  ),
  updateStaff: manager(
    'PATCH /academies/:academyId/staff/:staffId',
    { body: assignment },
    ({ state, member, params, body }) => changeStaff(state, member, params.staffId, body),
  ),
  createInvite: manager('POST /academies/:academyId/staff/:staffId/invites', {}, ({ state, login, params }) =>
    inviteToStaff(state, recordOf(state.staff, params.staffId), login.id),
  ),
  /** Answers `removePendingStaff` as well. */
  removeStaff: manager('DELETE /academies/:academyId/staff/:staffId', {}, ({ state, member, params }) =>
    removeStaff(state, member, params.staffId),
  ),
} satisfies Answers<typeof client>;
