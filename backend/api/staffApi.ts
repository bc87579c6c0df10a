import { membershipsOf } from '@backend/domain/staff';
import { acceptStaffInvitation, declineStaffInvitation } from '@backend/domain/staffInvitations';
import { signedIn } from '@backend/http/operation';

export const staffApi = [
  signedIn('POST /auth/staff/invites/:invitationId/accept', {}, ({ state, login, params }) =>
    acceptStaffInvitation(state, login, params.invitationId),
  ),
  signedIn('POST /auth/staff/invites/:invitationId/decline', {}, ({ state, login, params }) =>
    declineStaffInvitation(state, login, params.invitationId),
  ),
  signedIn('GET /staff/me/academies', {}, ({ state, login }) => membershipsOf(state, login)),
];
