import { randomBytes } from 'node:crypto';

import {
  type OwnershipTransfer,
  type OwnershipTransferPreview,
  type OwnershipTransferStatus,
  type RecipientAccountType,
} from '@/core/api/records/ownershipTransfer';
import { staffRolePermissions } from '@/core/domain/staffRoles';
import { type OwnershipInvitationRecord, type OwnershipRequestRecord } from '@backend/records/academies';
import { type Login } from '@backend/records/logins';
import { type StaffRecord } from '@backend/records/staff';
import { Refusal } from '@backend/refusal';
import { recordOf, type State } from '@backend/state';

import { discardFile } from './files';
import { isNumberOfAnother, isPlayerLogin, loginOf, register } from './logins';
import { sendMail } from './mails';
import { notify, tellStaff } from './notifications';
import { payoutUnderWay } from './ownershipRequests';
import { invitationStatus, requestOf, requestStatus } from './ownershipStatus';
import { accountOf } from './payoutAccounts';
import { membershipsOf } from './staff';
import { partnerWith } from './staffInvitations';

/** Kevrando Support has verified a wish. */
export function inviteOwner(state: State, request: OwnershipRequestRecord) {
  if (requestStatus(state, request) !== 'requested') throw new Refusal(409, 'This request has been answered already.');
  const invitation: OwnershipInvitationRecord = {
    id: state.newId(),
    request_id: request.id,
    token: randomBytes(24).toString('base64url'),
    created_at: state.clock.instant(),
    expires_at: state.clock.instant({ days: -7 }),
    ending: null,
  };
  state.ownershipInvitations.push(invitation);
  const email = request.recipient_email.toLowerCase();
  sendMail(state, { to: email, edition: 'partner', path: `/ownership-transfer?token=${invitation.token}` });
  const invited = partnerWith(state, email);
  if (invited) {
    notify(state, invited.id, {
      notification_type: 'staff_access_update',
      title: `${recordOf(state.academies, request.academy_id).name} could be yours`,
      body: 'You are invited to become its owner.',
      ...subject(invitation),
      action_url: `/ownership-transfer?transferId=${invitation.id}`,
    });
  }
  return invitation;
}

const subject = ({ id }: OwnershipInvitationRecord) =>
  ({ related_entity_type: 'academy_ownership_transfer', related_entity_id: id }) as const;

const complaints: Partial<Record<OwnershipTransferStatus, string>> = {
  completed: 'This invitation has been accepted already.',
  declined: 'This invitation has been declined.',
  cancelled: 'This invitation has been withdrawn.',
  expired: 'This invitation has expired. Kevrando Support can send a new one.',
};

function checkOpen(state: State, invitation: OwnershipInvitationRecord) {
  const complaint = complaints[invitationStatus(state, invitation)];
  if (complaint) throw new Refusal(410, complaint);
  return invitation;
}

export function invitationWith(state: State, token: string) {
  const invitation = state.ownershipInvitations.find((one) => one.token === token);
  if (!invitation) throw new Refusal(404, 'Nobody has been invited by this token. Check it, and try again.');
  return checkOpen(state, invitation);
}

const isInvited = ({ email }: Login, { recipient_email }: OwnershipRequestRecord) =>
  email === recipient_email.toLowerCase();

/** For the invited login alone. Anyone can register with an address of somebody else. */
export function invitationFor(state: State, login: Login, invitationId: string) {
  const invitation = state.ownershipInvitations.find(({ id }) => id === invitationId);
  if (!invitation || !isInvited(login, requestOf(state, invitation))) {
    throw new Refusal(404, 'This invitation is not available.');
  }
  if (!login.email_verified) throw new Refusal(403, 'Verify your email address first, or use the link in the mail.');
  return checkOpen(state, invitation);
}

function recipientOf(state: State, { recipient_email, recipient_phone }: OwnershipRequestRecord) {
  const email = recipient_email.toLowerCase();
  const login = loginOf(state, email);
  const isEligible = !(login && isPlayerLogin(login)) && !isNumberOfAnother(state, email, recipient_phone);
  const type = isEligible ? ((login?.primary_role as RecipientAccountType | undefined) ?? 'new_user') : 'ineligible';
  return { login, type };
}

export function previewTransfer(state: State, invitation: OwnershipInvitationRecord): OwnershipTransferPreview {
  const request = requestOf(state, invitation);
  const { login, type } = recipientOf(state, request);
  return {
    academy_name: recordOf(state.academies, request.academy_id).name,
    previous_owner_name: recordOf(state.logins, request.owner_id).full_name,
    invited_name: request.recipient_full_name,
    invited_email: request.recipient_email,
    invited_phone: request.recipient_phone,
    recipient_account_type: type,
    has_account: login !== undefined,
    previous_owner_action: request.previous_owner_action,
    expires_at: invitation.expires_at,
    requires_payout_reverification: accountOf(state, request.academy_id) !== undefined,
  };
}

/** The academy still belongs to who has asked for a successor, and owes that owner nothing. */
function checkHandover(state: State, invitation: OwnershipInvitationRecord) {
  const request = requestOf(state, invitation);
  const academy = recordOf(state.academies, request.academy_id);
  const previous = state.staff.find(
    ({ academy_id, staff_role }) => academy_id === academy.id && staff_role === 'academy_owner',
  );
  if (previous?.user_id !== request.owner_id) throw new Refusal(409, 'This academy has another owner by now.');
  const payout = payoutUnderWay(state, academy.id);
  if (payout) throw new Refusal(409, payout);
  return { request, academy, previous };
}

/** The login owns the academy from now on, and nothing goes to the bank of who owned it before. */
export function acceptTransfer(state: State, login: Login, invitation: OwnershipInvitationRecord) {
  const { request, academy, previous } = checkHandover(state, invitation);
  const { login: recipient, type } = recipientOf(state, request);
  if (recipient !== login) throw new Refusal(403, 'This invitation is for another account.');
  if (type === 'ineligible') throw new Refusal(403, 'This account can’t own an academy.');

  const at = state.clock.instant();
  invitation.ending = { status: 'completed', at, reason: null };
  stepBack(state, previous, request);
  const own = state.staff.find(({ academy_id, user_id }) => academy_id === academy.id && user_id === login.id);
  const ownership = { staff_role: 'academy_owner', status: 'active', permissions: {} } as const;
  if (own) Object.assign(own, ownership);
  else {
    state.staff.push({
      id: state.newId(),
      academy_id: academy.id,
      user_id: login.id,
      assigned_sports: [],
      ...ownership,
    });
  }
  login.primary_role = 'academy_owner';
  // Who has the token has read the mail.
  if (isInvited(login, request)) login.email_verified = true;

  const account = accountOf(state, academy.id);
  if (account) {
    discardFile(state, account.verification_document_url);
    Object.assign(account, {
      status: 'rejected',
      verified_at: null,
      verification_document_type: null,
      verification_document_name: null,
      verification_document_url: null,
      rejection_reason: 'The academy has a new owner. Enter your own bank account.',
    });
  }
  notify(state, request.owner_id, {
    notification_type: 'staff_access_update',
    title: `${academy.name} has a new owner`,
    body: `${login.full_name} has taken over. Thank you for all that you have done there.`,
    ...subject(invitation),
  });
  return { academy_id: academy.id, message: `${academy.name} is yours.` };
}

/** The one who gave the academy away stays as an administrator, or leaves. */
function stepBack(state: State, member: StaffRecord, { owner_id, previous_owner_action }: OwnershipRequestRecord) {
  const login = recordOf(state.logins, owner_id);
  if (previous_owner_action === 'academy_admin') {
    const permissions = Object.fromEntries(
      staffRolePermissions.academy_admin.map(({ key }) => [key, key !== 'manage_payout_account']),
    );
    Object.assign(member, { staff_role: 'academy_admin', permissions });
  } else {
    state.staff.splice(state.staff.indexOf(member), 1);
    state.formerStaff.push(member);
    for (const batch of state.batches) {
      if (batch.academy_id === member.academy_id && batch.coach_user_id === owner_id) batch.coach_user_id = null;
    }
  }
  login.gave_up_academy = true;
  const roles = membershipsOf(state, login).map(({ staff_role }) => staff_role);
  if (roles.length > 0 && !roles.includes('academy_owner')) login.primary_role = roles[0]!;
}

/** Creates the login of who has been invited. The mail has reached its address. */
export function activateOwner(state: State, invitation: OwnershipInvitationRecord, password: string) {
  // Before there is a login that the invitation would take for somebody else's.
  const { recipient_full_name, recipient_email, recipient_phone } = checkHandover(state, invitation).request;
  const login = register(state, {
    full_name: recipient_full_name,
    email: recipient_email.toLowerCase(),
    phone: recipient_phone,
    password,
    primary_role: 'academy_owner',
  });
  login.email_verified = true;
  return acceptTransfer(state, login, invitation);
}

/** The recipient declines, or Kevrando Support withdraws the invitation. */
export function endTransfer(
  state: State,
  invitation: OwnershipInvitationRecord,
  status: 'declined' | 'cancelled',
  reason: string | null = null,
) {
  checkOpen(state, invitation);
  invitation.ending = { status, at: state.clock.instant(), reason };
  const request = requestOf(state, invitation);
  const { name } = recordOf(state.academies, request.academy_id);
  tellStaff(state, request.academy_id, ['academy_owner'], {
    notification_type: 'staff_access_update',
    title: status === 'declined' ? `${request.recipient_full_name} has declined` : 'The transfer was called off',
    body: reason ?? `${name} stays with you.`,
    ...subject(invitation),
  });
  return { message: `You have declined. ${name} stays with its owner.` };
}

const takesPart = (login: Login, request: OwnershipRequestRecord) =>
  request.owner_id === login.id || (login.email_verified && isInvited(login, request));

/** Those in which the login takes part, the newest first. */
export const transfersFor = (state: State, login: Login, academyId?: string) =>
  state.ownershipInvitations
    .filter((invitation) => {
      const request = requestOf(state, invitation);
      return takesPart(login, request) && request.academy_id === (academyId ?? request.academy_id);
    })
    .toReversed()
    .map((invitation) => transferFor(state, login, invitation));

export function transferRecord(state: State, login: Login, invitationId: string) {
  const transfer = transfersFor(state, login).find(({ id }) => id === invitationId);
  if (!transfer) throw new Refusal(404, 'This transfer is not available.');
  return transfer;
}

function transferFor(state: State, login: Login, invitation: OwnershipInvitationRecord): OwnershipTransfer {
  const request = requestOf(state, invitation);
  const display_status = invitationStatus(state, invitation);
  const { ending } = invitation;
  return {
    id: invitation.id,
    academy_name: recordOf(state.academies, request.academy_id).name,
    display_status,
    previous_owner_name: recordOf(state.logins, request.owner_id).full_name,
    invited_name: request.recipient_full_name,
    invited_email: request.recipient_email,
    invited_phone: request.recipient_phone,
    previous_owner_action: request.previous_owner_action,
    reason: request.reason,
    outcome_reason: ending?.reason ?? null,
    created_at: invitation.created_at,
    completed_at: ending?.status === 'completed' ? ending.at : null,
    cancelled_at: ending && ending.status !== 'completed' ? ending.at : null,
    expires_at: invitation.expires_at,
    ...recommendation(state, login, request, display_status),
  };
}

function recommendation(
  state: State,
  login: Login,
  request: OwnershipRequestRecord,
  status: OwnershipTransferStatus,
): Pick<OwnershipTransfer, 'recommended_action' | 'recommended_academy_id' | 'recommended_academy_name'> {
  const none = { recommended_academy_id: null, recommended_academy_name: null };
  if (status === 'pending' && isInvited(login, request)) return { recommended_action: 'review_invitation', ...none };
  if (status !== 'completed') return { recommended_action: null, ...none };
  const active = membershipsOf(state, login).filter(({ staff_status }) => staff_status === 'active');
  const here = active.find(({ academy_id }) => academy_id === request.academy_id);
  const workspace = here ?? active[0];
  if (!workspace) return { recommended_action: 'account_options', ...none };
  return {
    recommended_action: here ? 'open_academy' : 'open_workspace',
    recommended_academy_id: workspace.academy_id,
    recommended_academy_name: workspace.academy_name,
  };
}
