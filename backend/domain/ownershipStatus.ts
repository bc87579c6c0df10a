import {
  type OwnershipTransferRequestStatus,
  type OwnershipTransferStatus,
} from '@/core/api/records/ownershipTransfer';
import { formatDate } from '@/core/calendar';
import { type OwnershipInvitationRecord, type OwnershipRequestRecord } from '@backend/records/academies';
import { recordOf, type State } from '@backend/state';

export const invitationStatus = (
  state: State,
  { ending, expires_at }: OwnershipInvitationRecord,
): OwnershipTransferStatus => ending?.status ?? (Date.parse(expires_at) <= state.clock.now() ? 'expired' : 'pending');

export const requestOf = (state: State, { request_id }: OwnershipInvitationRecord) =>
  recordOf(state.ownershipRequests, request_id);

export function requestStatus(state: State, { id, ending }: OwnershipRequestRecord): OwnershipTransferRequestStatus {
  const invitation = state.ownershipInvitations.findLast(({ request_id }) => request_id === id);
  const status = invitation && invitationStatus(state, invitation);
  return ending?.status ?? (status === 'pending' ? 'approved' : (status ?? 'requested'));
}

export const requestsAt = (state: State, academyId: string) =>
  state.ownershipRequests.filter(({ academy_id }) => academy_id === academyId).toReversed();

export const openRequestAt = (state: State, academyId: string) =>
  requestsAt(state, academyId).find((request) => ['requested', 'approved'].includes(requestStatus(state, request)));

/** Once somebody has been invited, the owner can't call a handover off alone. */
export function offerUnderWay(state: State, academyId: string) {
  const request = openRequestAt(state, academyId);
  const invitation = request && state.ownershipInvitations.findLast(({ request_id }) => request_id === request.id);
  if (!invitation) return undefined;
  const lastDay = formatDate(state.clock.dayOf(invitation.expires_at), 'D MMM YYYY');
  return `${request.recipient_full_name} is invited to become the owner, until ${lastDay}. To call that off, write to Kevrando Support in “Help & Support”.`;
}
