/*
 * Declares the two ways of joining a staff: by an invite token, or by the id of an invitation that
 * a login was notified of. Preview and activation are open to anyone, because a person who
 * activates has no login yet; all others need a signed-in login, which the domain functions
 * compare with the invitation. A token travels in the body, an invitation's id in the path.
 */
import { z } from 'zod';

import { type authApi as client } from '@/core/api/authApi';
import {
  acceptStaffInvitation,
  acceptStaffInvite,
  activateStaff,
  declineStaffInvitation,
  previewStaffInvite,
  staffInvitation,
} from '@backend/domain/staffInvitations';
import { type Answers, anyone, signedIn } from '@backend/http/operation';

import { legalConsent, newPassword } from './fields';

/**
 * Takes any text, without a check of its form, so that the domain decides: a made-up token is
 * answered as not found, not as a malformed request.
 */
const invite = { invite_token: z.string() };

/** The part of the logins' namespace with which one joins the staff of an academy. */
export const staffInvitationApi = {
  previewStaffInvite: anyone('POST /auth/staff/invites/preview', { body: invite }, ({ state, body }) =>
    previewStaffInvite(state, body.invite_token),
  ),
  acceptStaffInvite: signedIn('POST /auth/staff/invites/accept', { body: invite }, ({ state, login, body }) =>
    acceptStaffInvite(state, login, body.invite_token),
  ),
  activateStaff: anyone(
    'POST /auth/staff/activate',
    { body: { ...invite, ...legalConsent, password: newPassword } },
    ({ state, body }) => activateStaff(state, body.invite_token, body.password),
  ),
  getStaffInviteDetails: signedIn('GET /auth/staff/invites/:invitationId', {}, ({ state, login, params }) =>
    staffInvitation(state, login, params.invitationId),
  ),
  acceptStaffInviteFromNotification: signedIn(
    'POST /auth/staff/invites/:invitationId/accept',
    {},
    ({ state, login, params }) => acceptStaffInvitation(state, login, params.invitationId),
  ),
  declineStaffInviteFromNotification: signedIn(
    'POST /auth/staff/invites/:invitationId/decline',
    {},
    ({ state, login, params }) => declineStaffInvitation(state, login, params.invitationId),
  ),
} satisfies Answers<typeof client>;
