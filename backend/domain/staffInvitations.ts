import { randomUUID } from 'node:crypto';

import { type StaffInvitation, type StaffInvitationStatus } from '@/core/api/records/staff';
import { Refusal } from '@backend/refusal';
import { recordOf, type State } from '@backend/state';

import { type Login } from './logins';
import { type StaffRecord } from './staff';

export type StaffInvitationRecord = Pick<
  StaffRecord,
  'id' | 'academy_id' | 'user_id' | 'staff_role' | 'assigned_sports' | 'permissions'
> &
  Pick<StaffInvitation, 'expires_at' | 'status'> & { invited_by_id: string };

const complaints: Partial<Record<StaffInvitationStatus, string>> = {
  accepted: 'You have accepted this invitation already.',
  declined: 'You have rejected this invitation already.',
  revoked: 'The academy has withdrawn this invitation.',
  expired: 'This invitation has expired. Ask the academy for a new one.',
};

function openInvitation(state: State, login: Login, invitationId: string) {
  const invitation = state.staffInvitations.find(({ id, user_id }) => id === invitationId && user_id === login.id);
  if (!invitation) throw new Refusal(404, 'This invitation is not available.');
  if (Date.parse(invitation.expires_at) <= state.clock.now() && invitation.status === 'pending') {
    invitation.status = 'expired';
  }
  const complaint = complaints[invitation.status];
  if (complaint) throw new Refusal(409, complaint);
  return invitation;
}

/** The login works at the academy from now on. */
export function acceptStaffInvitation(state: State, login: Login, invitationId: string) {
  const invitation = openInvitation(state, login, invitationId);
  const { academy_id, user_id, staff_role, assigned_sports, permissions } = invitation;
  recordOf(state.academies, academy_id);
  state.staff = state.staff.filter((record) => record.academy_id !== academy_id || record.user_id !== user_id);
  state.staff.push({
    id: randomUUID(),
    academy_id,
    user_id,
    staff_role,
    status: 'active',
    assigned_sports,
    permissions,
  });
  invitation.status = 'accepted';
  return { academy_id };
}

export function declineStaffInvitation(state: State, login: Login, invitationId: string) {
  openInvitation(state, login, invitationId).status = 'declined';
}
