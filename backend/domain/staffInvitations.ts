import { type StaffInvitation, type StaffInvitationStatus } from '@/core/api/records/staff';
import { Refusal } from '@backend/refusal';
import { recordOf, type State } from '@backend/state';

import { type Login } from './logins';
import { notify } from './notifications';
import { type StaffRecord } from './staff';

/** What it offers stands in the pending record of the staff to which it belongs. */
export type StaffInvitationRecord = Pick<StaffInvitation, 'expires_at'> & {
  id: string;
  staff_id: string;
  invited_by_id: string;
  /** How it ended, unless by its time. */
  answer: Exclude<StaffInvitationStatus, 'pending' | 'expired'> | null;
};

export const invitationStatus = (state: State, { answer, expires_at }: StaffInvitationRecord): StaffInvitationStatus =>
  answer ?? (Date.parse(expires_at) <= state.clock.now() ? 'expired' : 'pending');

/** Asks the login of a pending record to join. */
export function inviteToStaff(state: State, member: StaffRecord, invitedById: string) {
  const academy = recordOf(state.academies, member.academy_id);
  const invitation: StaffInvitationRecord = {
    id: state.newId(),
    staff_id: member.id,
    invited_by_id: invitedById,
    expires_at: state.clock.instant({ days: -7 }),
    answer: null,
  };
  state.staffInvitations.push(invitation);
  notify(state, member.user_id ?? '', {
    notification_type: 'staff_access_update',
    title: `${academy.name} invites you`,
    body: `Join the staff as ${member.staff_role === 'coach' ? 'a coach' : 'an administrator'}.`,
    academy_id: academy.id,
    related_entity_type: 'staff_invitation',
    related_entity_id: invitation.id,
    action_url: `/staff-invitation?invitationId=${invitation.id}`,
  });
  return invitation;
}

const complaints: Partial<Record<StaffInvitationStatus, string>> = {
  accepted: 'You have accepted this invitation already.',
  declined: 'You have rejected this invitation already.',
  revoked: 'The academy has withdrawn this invitation.',
  expired: 'This invitation has expired. Ask the academy for a new one.',
};

function openInvitation(state: State, login: Login, invitationId: string) {
  const invitation = state.staffInvitations.find(({ id }) => id === invitationId);
  const member = invitation && state.staff.find(({ id }) => id === invitation.staff_id);
  if (member?.user_id !== login.id) throw new Refusal(404, 'This invitation is not available.');
  const complaint = complaints[invitationStatus(state, invitation!)];
  if (complaint) throw new Refusal(409, complaint);
  return { invitation: invitation!, member };
}

/** The login works at the academy from now on. */
export function acceptStaffInvitation(state: State, login: Login, invitationId: string) {
  const { invitation, member } = openInvitation(state, login, invitationId);
  invitation.answer = 'accepted';
  member.status = 'active';
  return { academy_id: member.academy_id };
}

export function declineStaffInvitation(state: State, login: Login, invitationId: string) {
  openInvitation(state, login, invitationId).invitation.answer = 'declined';
}
