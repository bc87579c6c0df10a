import { type authApi as client } from '@/core/api/authApi';
import { acceptStaffInvitation, declineStaffInvitation } from '@backend/domain/staffInvitations';
import { type Answers, signedIn } from '@backend/http/operation';

/** The part of the logins' namespace with which one joins the staff of an academy. */
export const staffInvitationApi = {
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
