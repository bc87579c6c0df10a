/*
 * Takes a pending staff record to an active one by way of an invitation. Inviting picks one of two
 * routes: a partner login with the verified email is notified and answers by the invitation's id,
 * while for anybody else the academy gets a token, to be used with a matching login or to make a
 * new one. Before joining, both routes check that the invitation is open and that the academy
 * takes new staff, and both end in the same step that activates the record. Removed records move
 * to the former staff, so that their invitations still lead to an academy and a person.
 */
import { randomBytes } from 'node:crypto';

import {
  type StaffInvitation,
  type StaffInvitationStatus,
  type StaffInvite,
  type StaffInvitePreview,
} from '@/core/api/records/staff';
import { type Login } from '@backend/records/logins';
import { type Invitee, type StaffInvitationRecord, type StaffRecord } from '@backend/records/staff';
import { Refusal } from '@backend/refusal';
import { recordOf, type State } from '@backend/state';

import { checkTakesNew } from './academyStatus';
import { register } from './logins';
import { notify } from './notifications';

/**
 * Expiry is never stored but worked out at each call, and an answer, once given, outranks it. An
 * invitation whose expiry is this very instant has expired already.
 */
export const invitationStatus = (state: State, { answer, expires_at }: StaffInvitationRecord): StaffInvitationStatus =>
  answer ?? (Date.parse(expires_at) <= state.clock.now() ? 'expired' : 'pending');

/** The one that waits for an answer. */
export const outstandingInvitation = (state: State, { id }: StaffRecord) =>
  state.staffInvitations.find(
    (invitation) => invitation.staff_id === id && invitationStatus(state, invitation) === 'pending',
  );

const isPartner = ({ primary_role }: Login) => ['academy_owner', 'academy_admin', 'coach'].includes(primary_role);

/** Anyone can register with an address of somebody else, so only one that is verified tells whose login it is. */
export const partnerWith = (state: State, email: string | null) =>
  state.logins.find((login) => isPartner(login) && login.email_verified && login.email === email);

/** Who a record of the staff is about. */
export function inviteeOf(state: State, { user_id, invitee }: StaffRecord): Pick<Login, keyof Invitee> {
  // The login comes first, so a name or address changed there shows at once. The details kept with
  // the record serve only when no login is found.
  const person = state.logins.find(({ id }) => id === user_id) ?? invitee;
  if (!person) throw new Error('Nobody stands for this record of the staff.');
  return person;
}

/** Asks the login of a pending record to join, or makes a token for the academy to share. */
export function inviteToStaff(state: State, member: StaffRecord, invitedById: string): StaffInvite {
  checkTakesNew(recordOf(state.academies, member.academy_id));
  if (member.status !== 'pending') throw new Refusal(409, 'Only new staff can be invited.');
  if (outstandingInvitation(state, member)) throw new Refusal(409, 'An invitation is out already.');
  // This comes before the invitation is made, because whether there is a token depends on it. A
  // login whose email isn't verified is not found here, so the academy gets a token to share
  // instead. A login that the record names already stays.
  member.user_id ??= partnerWith(state, inviteeOf(state, member).email)?.id ?? null;
  // The clock counts days backwards, so -7 is seven days from now. The 24 random bytes become 32
  // characters that need no escaping in a URL.
  const invitation: StaffInvitationRecord = {
    id: state.newId(),
    staff_id: member.id,
    invited_by_id: invitedById,
    token: member.user_id ? null : randomBytes(24).toString('base64url'),
    expires_at: state.clock.instant({ days: -7 }),
    answer: null,
  };
  state.staffInvitations.push(invitation);
  if (member.user_id) tellInvitee(state, member, invitation);
  const { token: invite_token, expires_at } = invitation;
  return { invite_token, expires_at, delivery_method: invite_token ? 'token' : 'notification' };
}

function tellInvitee(state: State, member: StaffRecord, invitation: StaffInvitationRecord) {
  const academy = recordOf(state.academies, member.academy_id);
  notify(state, member.user_id ?? '', {
    notification_type: 'staff_access_update',
    title: `${academy.name} invites you`,
    body: `Join the staff as ${member.staff_role === 'coach' ? 'a coach' : 'an administrator'}.`,
    academy_id: academy.id,
    related_entity_type: 'staff_invitation',
    related_entity_id: invitation.id,
    action_url: `/staff-invitation?invitationId=${invitation.id}`,
  });
}

/** Also of who has been removed since. */
const memberInvitedBy = (state: State, { staff_id }: StaffInvitationRecord) =>
  recordOf([...state.staff, ...state.formerStaff], staff_id);

/**
 * Pending has no entry, and that is how an open invitation passes the check below.
 */
const complaints: Partial<Record<StaffInvitationStatus, string>> = {
  accepted: 'This invitation has been accepted already.',
  declined: 'You have rejected this invitation already.',
  revoked: 'The academy has withdrawn this invitation.',
  expired: 'This invitation has expired. Ask the academy for a new one.',
};

/**
 * The status is the caller's choice: 409 for an invitation answered by its id, 410 for one reached
 * by a token.
 */
function checkOpen(state: State, invitation: StaffInvitationRecord, status: 409 | 410) {
  const complaint = complaints[invitationStatus(state, invitation)];
  if (complaint) throw new Refusal(status, complaint);
}

/** An academy that closes takes in nobody, even with an invitation that is open. */
function checkCanJoin(state: State, invitation: StaffInvitationRecord, status: 409 | 410) {
  checkOpen(state, invitation, status);
  checkTakesNew(recordOf(state.academies, memberInvitedBy(state, invitation).academy_id));
}

/** Takes somebody off the list of the staff, whom no invitation lets in any more. Answers the one that was out. */
export function strike(state: State, member: StaffRecord) {
  // Only a pending invitation is revoked; one that has expired or been answered keeps its status.
  // In that case nothing is returned, by which removeStaff tells a member's removal from an
  // invitation's withdrawal.
  const invitation = outstandingInvitation(state, member);
  if (invitation) invitation.answer = 'revoked';
  // The member must be the very object in state.staff: for a copy, indexOf gives -1, and splice
  // would take out the last record instead.
  state.staff.splice(state.staff.indexOf(member), 1);
  state.formerStaff.push(member);
  return invitation;
}

/** The login works at the academy from now on. */
function join(state: State, login: Login, invitation: StaffInvitationRecord) {
  const member = recordOf(state.staff, invitation.staff_id);
  const { academy_id } = member;
  // A login keeps one record at an academy. An older one that is inactive or pending gives way to
  // the invited one, and its own open invitation is revoked with it.
  const earlier = state.staff.find(
    (one) => one !== member && one.academy_id === academy_id && one.user_id === login.id,
  );
  // This refusal comes before any change, so the records and the invitation stay as they were.
  if (earlier?.status === 'active') throw new Refusal(409, 'You work at this academy already.');
  if (earlier) strike(state, earlier);
  invitation.answer = 'accepted';
  Object.assign(member, { status: 'active', user_id: login.id });
  return { academy_id };
}

/** The invitation in a login's own inbox. */
function ownInvitation(state: State, login: Login, invitationId: string) {
  const invitation = state.staffInvitations.find(({ id }) => id === invitationId);
  // An unknown id and somebody else's invitation get the same answer, so it doesn't tell which ids
  // exist.
  if (!invitation || memberInvitedBy(state, invitation).user_id !== login.id) {
    throw new Refusal(404, 'This invitation is not available.');
  }
  return invitation;
}

/**
 * Closed invitations are shown too, with their status, as only accepting and declining check that
 * one is open. After a removal the record is found among the former staff.
 */
export function staffInvitation(state: State, login: Login, invitationId: string): StaffInvitation {
  const invitation = ownInvitation(state, login, invitationId);
  const member = memberInvitedBy(state, invitation);
  return {
    invitation_id: invitation.id,
    ...offerOf(state, member),
    invited_by_name: recordOf(state.logins, invitation.invited_by_id).full_name,
    expires_at: invitation.expires_at,
    status: invitationStatus(state, invitation),
    assigned_sports: member.assigned_sports,
    permissions: member.permissions,
  };
}

function offerOf(state: State, member: StaffRecord) {
  const academy = recordOf(state.academies, member.academy_id);
  const { full_name, email, phone } = inviteeOf(state, member);
  return {
    academy_name: academy.name,
    academy_profile_image_url: academy.profile_image_url,
    staff_role: member.staff_role,
    invited_name: full_name,
    invited_email: email,
    invited_phone: phone,
  };
}

export function acceptStaffInvitation(state: State, login: Login, invitationId: string) {
  const invitation = ownInvitation(state, login, invitationId);
  checkCanJoin(state, invitation, 409);
  return join(state, login, invitation);
}

export function declineStaffInvitation(state: State, login: Login, invitationId: string) {
  const invitation = ownInvitation(state, login, invitationId);
  // Declining asks only whether the invitation is open, so it still works when the academy takes
  // in nobody any more.
  checkOpen(state, invitation, 409);
  invitation.answer = 'declined';
}

function invitationWith(state: State, token: string) {
  // Invitations that went to a login have null for a token, which no string equals, so they can't
  // be reached this way.
  const invitation = state.staffInvitations.find((one) => one.token === token);
  if (!invitation) throw new Refusal(404, 'Nobody has been invited by this token. Check it, and try again.');
  checkCanJoin(state, invitation, 410);
  return invitation;
}

/**
 * Either the email or the phone is enough, so two logins can match, one by each.
 */
const loginsWith = (state: State, { email, phone }: Pick<Login, 'email' | 'phone'>) =>
  state.logins.filter((login) => login.email === email || login.phone === phone);

export function previewStaffInvite(state: State, token: string): StaffInvitePreview {
  const invitation = invitationWith(state, token);
  const member = memberInvitedBy(state, invitation);
  return {
    academy_id: member.academy_id,
    ...offerOf(state, member),
    expires_at: invitation.expires_at,
    has_account: loginsWith(state, inviteeOf(state, member)).length > 0,
  };
}

export function acceptStaffInvite(state: State, login: Login, token: string) {
  const invitation = invitationWith(state, token);
  const invited = loginsWith(state, inviteeOf(state, memberInvitedBy(state, invitation)));
  // This compares objects, so the login has to be the one held in state.logins and not a copy.
  if (!invited.includes(login)) throw new Refusal(403, 'This invitation is for another account.');
  if (!isPartner(login)) throw new Refusal(403, 'Only a login of Kevrando Partner can join the staff.');
  join(state, login, invitation);
}

/** Makes the login of who has been invited. */
export function activateStaff(state: State, token: string, password: string) {
  // A closed invitation stops here, before a login is registered that would have no academy to
  // join.
  const invitation = invitationWith(state, token);
  const { invitee, staff_role } = memberInvitedBy(state, invitation);
  if (!invitee) throw new Error('A token is for somebody without a login.');
  // The arguments are worked out first: register makes the login, with the offered role as its
  // primary one, and then join puts its id on the record.
  join(state, register(state, { ...invitee, password, primary_role: staff_role }), invitation);
}
