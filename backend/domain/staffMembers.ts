import {
  type NewStaffMember,
  type StaffAssignment,
  type StaffCandidate,
  type StaffMember,
} from '@/core/api/records/staff';
import { normalizeIndianMobile } from '@/core/domain/contacts';
import { normalizeStaffPermissions, staffRolePermissions } from '@/core/domain/staffRoles';
import { withoutDocuments } from '@/core/domain/withoutDocuments';
import { type Login } from '@backend/records/logins';
import { type StaffRecord } from '@backend/records/staff';
import { Refusal } from '@backend/refusal';
import { recordOf, type State } from '@backend/state';
import { contains } from '@backend/texts';

import { approvedAcademy } from './academies';
import { membershipsOf } from './staff';
import { inviteeOf, outstandingInvitation, partnerWith, strike } from './staffInvitations';

/** An academy's staff, as those see it who manage it. */

/** The owner too, and who has been invited. */
export const staffOf = (state: State, academyId: string) =>
  state.staff.filter(({ academy_id }) => academy_id === academyId).map((record) => staffMember(state, record));

function staffMember(state: State, record: StaffRecord): StaffMember {
  const { id, user_id, staff_role, status, assigned_sports, permissions } = record;
  const login = state.logins.find((one) => one.id === user_id);
  const { full_name, email, phone } = inviteeOf(state, record);
  const invitation = outstandingInvitation(state, record);
  const profile = login?.coach_profile ?? null;
  return {
    id,
    user_id,
    full_name,
    email,
    phone,
    profile_image_url: login?.profile_image_url ?? null,
    staff_role,
    status,
    // A token that is out stays one, even if its owner has registered since.
    has_login: invitation ? !invitation.token : Boolean(login ?? partnerWith(state, email)),
    ...inviteFields(state, record),
    assigned_sports,
    permissions,
    // Nobody else may read them.
    coach_profile: status === 'active' ? profile : withoutDocuments(profile),
  };
}

function inviteFields(state: State, record?: StaffRecord) {
  const invitation = record && outstandingInvitation(state, record);
  return { has_active_invite: Boolean(invitation), active_invite_expires_at: invitation?.expires_at ?? null };
}

/** A draft, until an invitation goes out. Who has left the academy comes back this way, too. */
export function addStaff(
  state: State,
  manager: StaffRecord,
  { full_name, email, phone, ...assignment }: NewStaffMember,
): StaffMember {
  if (!email || !phone) throw new Refusal(422, 'Both a valid email address and Indian mobile number are required.');
  // Anyone can apply for an academy, and would learn here how to reach who has the address.
  const { id: academy_id } = approvedAcademy(state, manager.academy_id);
  const known = state.staff.filter((record) => {
    const person = inviteeOf(state, record);
    return record.academy_id === academy_id && (person.email === email || person.phone === phone);
  });
  const present = known.find(({ status }) => status !== 'inactive');
  if (present) {
    const standing = present.status === 'pending' ? 'is on the list of your staff already' : 'works here already';
    throw new Refusal(409, `Somebody with this email or mobile number ${standing}.`);
  }
  const draft = {
    ...grantedBy(manager, assignment),
    user_id: partnerWith(state, email)?.id ?? null,
    status: 'pending' as const,
    invitee: { full_name, email, phone },
  };
  const [earlier] = known;
  if (earlier) return staffMember(state, Object.assign(earlier, draft));
  const record: StaffRecord = { id: state.newId(), academy_id, ...draft };
  state.staff.push(record);
  return staffMember(state, record);
}

export function changeStaff(state: State, manager: StaffRecord, staffId: string, assignment: StaffAssignment) {
  const record = recordOf(state.staff, staffId);
  if (record.staff_role === 'academy_owner') throw new Refusal(403, "Nobody can change the owner's role.");
  // Else administrators could remove each other, as coaches.
  if (
    record.staff_role === 'academy_admin' &&
    assignment.staff_role === 'coach' &&
    manager.staff_role !== 'academy_owner'
  ) {
    throw new Refusal(403, 'Only the academy owner can take the role of an administrator away.');
  }
  Object.assign(record, grantedBy(manager, assignment, record));
  return staffMember(state, record);
}

/** Nobody gives a right to others, or to oneself, that only the owner could give. */
function grantedBy(
  manager: StaffRecord,
  { staff_role, assigned_sports, permissions }: StaffAssignment,
  former?: StaffRecord,
) {
  const granted = normalizeStaffPermissions(staff_role, permissions);
  const missing =
    manager.staff_role !== 'academy_owner' &&
    staffRolePermissions.academy_admin.find(
      ({ key, required }) => !required && granted[key] && !former?.permissions[key] && !manager.permissions[key],
    );
  if (missing) throw new Refusal(403, `You can't give "${missing.title}", which you don't have yourself.`);
  return { staff_role, assigned_sports, permissions: granted };
}

/** Whoever is removed is out at once, or can't come in any more. What they have done here stays. */
export function removeStaff(state: State, manager: StaffRecord, staffId: string) {
  const record = recordOf(state.staff, staffId);
  if (record.staff_role === 'academy_owner') throw new Refusal(403, "An academy's owner can't be removed.");
  if (record.staff_role === 'academy_admin' && manager.staff_role !== 'academy_owner') {
    throw new Refusal(403, 'Only the academy owner can remove an administrator.');
  }
  const invitation = strike(state, record);
  for (const batch of state.batches) {
    if (batch.academy_id === record.academy_id && batch.coach_user_id === record.user_id) batch.coach_user_id = null;
  }
  const login = state.logins.find(({ id }) => id === record.user_id);
  // An administrator without an academy can't sign in, and could take no other invitation.
  if (login?.primary_role === 'academy_admin' && membershipsOf(state, login).length === 0) login.primary_role = 'coach';
  const { full_name } = inviteeOf(state, record);
  return { message: invitation ? 'Staff invite revoked.' : `${full_name} was removed from the academy.` };
}

/** The partner logins of a role that a text finds, each with its record at the academy. */
export const candidatesFor = (
  state: State,
  academyId: string,
  { role, q = '' }: { role: StaffAssignment['staff_role']; q?: string },
): StaffCandidate[] =>
  state.logins
    .filter(
      ({ primary_role, full_name, email, phone }) =>
        primary_role === role &&
        (phone === normalizeIndianMobile(q) || [full_name, email, phone].some((text) => contains(text, q))),
    )
    .map((login) => candidate(state, login, recordAt(state, academyId, login)));

const recordAt = (state: State, academyId: string, { id, email }: Login) =>
  state.staff.find(
    ({ academy_id, user_id, invitee }) =>
      academy_id === academyId && (user_id ? user_id === id : invitee?.email === email),
  );

const candidate = (state: State, login: Login, record?: StaffRecord): StaffCandidate => ({
  user_id: login.id,
  full_name: login.full_name,
  email: login.email,
  phone: login.phone,
  profile_image_url: login.profile_image_url,
  primary_role: login.primary_role,
  coach_profile: withoutDocuments(login.coach_profile),
  academy_staff_id: record?.id ?? null,
  staff_status: record?.status ?? null,
  ...inviteFields(state, record),
  assigned_sports: record?.assigned_sports ?? [],
  is_already_staff: record?.status === 'active',
});
