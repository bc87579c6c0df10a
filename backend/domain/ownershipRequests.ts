/*
 * Decides whether an owner may ask to hand over an academy, records the request and ends it.
 * transferReadiness gathers the obstacles without changing anything, and requestTransfer runs it
 * again before it stores a request. The status is derived through requestStatus on each answer, so
 * callers get requests through publicRequest and not as they are stored.
 */
import {
  type NewOwnershipTransferRequest,
  type OwnershipTransferReadiness,
  type OwnershipTransferRequest,
} from '@/core/api/records/ownershipTransfer';
import { type AcademyRecord, type OwnershipRequestRecord } from '@backend/records/academies';
import { type Login } from '@backend/records/logins';
import { Refusal } from '@backend/refusal';
import { recordOf, type State } from '@backend/state';

import { totalsOf } from './finance';
import { notify } from './notifications';
import { offerUnderWay, openRequestAt, requestsAt, requestStatus } from './ownershipStatus';
import { accountOf } from './payoutAccounts';
import { membershipsOf } from './staff';

/** It goes to the bank of who has asked for it. */
export const payoutUnderWay = (state: State, academyId: string) =>
  totalsOf(state, academyId).reserved_payouts_minor > 0 ? 'Wait until the payout under way has arrived.' : undefined;

export function transferReadiness(state: State, login: Login, academy: AcademyRecord): OwnershipTransferReadiness {
  const has_pending_request = openRequestAt(state, academy.id) !== undefined;
  const offer = offerUnderWay(state, academy.id);
  const payout = payoutUnderWay(state, academy.id);
  // The order matters: requestTransfer shows just the first of these. An academy that is both
  // unapproved and closing is refused for the missing approval.
  const blockers = [
    ...(academy.onboarding_status === 'approved' ? [] : [`${academy.name} has yet to be approved.`]),
    ...(academy.operational_status === 'active' ? [] : [`${academy.name} is closing. Call that off first.`]),
    ...(payout ? [payout] : []),
    ...(offer ? [offer] : []),
  ];
  // A pending request prevents another one without being listed as a blocker; the warning about
  // the bank account prevents nothing.
  return {
    academy_name: academy.name,
    can_request: blockers.length === 0 && !has_pending_request,
    has_pending_request,
    blockers,
    warnings: accountOf(state, academy.id)
      ? ['The next owner has to enter a bank account anew. Ask for your payout before.']
      : [],
    other_owned_academies: membershipsOf(state, login)
      .filter(
        ({ academy_id, staff_role, staff_status }) =>
          academy_id !== academy.id && staff_role === 'academy_owner' && staff_status === 'active',
      )
      .map(({ academy_id, academy_name }) => ({ academy_id, academy_name })),
  };
}

/**
 * Leaves out the owner's id and the raw ending. The reason is the request's own if it has one, or
 * else that of the latest invitation made for it. A request cancelled without a reason therefore
 * still shows the invitation's, if there is one.
 */
function publicRequest(state: State, request: OwnershipRequestRecord): OwnershipTransferRequest {
  const { academy_id, owner_id: _owner, ending, ...answer } = request;
  const invitation = state.ownershipInvitations.findLast(({ request_id }) => request_id === request.id);
  return {
    ...answer,
    academy_name: recordOf(state.academies, academy_id).name,
    status: requestStatus(state, request),
    requested_at: request.created_at,
    outcome_reason: ending?.reason ?? invitation?.ending?.reason ?? null,
  };
}

export const publicRequests = (state: State, academyId: string) =>
  requestsAt(state, academyId).map((request) => publicRequest(state, request));

export function requestTransfer(state: State, login: Login, academy: AcademyRecord, wish: NewOwnershipTransferRequest) {
  const { can_request, blockers } = transferReadiness(state, login, academy);
  // Without blockers, the one thing left that can forbid it is a pending request, hence the
  // fallback text.
  if (!can_request) throw new Refusal(409, blockers[0] ?? 'A transfer of this academy is under way already.');
  // One matching contact is enough to refuse. The address is put in lower case first, as logins
  // are matched by it in that form.
  if (wish.recipient_email.toLowerCase() === login.email || wish.recipient_phone === login.phone) {
    throw new Refusal(422, 'Enter the contacts of the next owner, not your own.');
  }
  const request: OwnershipRequestRecord = {
    id: state.newId(),
    academy_id: academy.id,
    owner_id: login.id,
    created_at: state.clock.instant(),
    ending: null,
    ...wish,
  };
  state.ownershipRequests.push(request);
  return publicRequest(state, request);
}

/** The owner withdraws the wish, or Kevrando Support refuses it. */
export function endRequest(
  state: State,
  request: OwnershipRequestRecord,
  status: 'rejected' | 'cancelled',
  reason: string | null = null,
) {
  // Once ended or taken further, a request can't be ended again, so an earlier outcome isn't
  // overwritten.
  if (requestStatus(state, request) !== 'requested') throw new Refusal(409, 'This request has been answered already.');
  // Set before the answer is built, since publicRequest derives status and reason from it.
  request.ending = { status, reason };
  // Cancelling sends no notification. A rejection without a reason sends an empty body.
  if (status === 'rejected') tellOwner(state, request, 'Your academy stays with you', reason ?? '');
  return publicRequest(state, request);
}

/**
 * Goes to the login stored with the request, whoever owns the academy by now.
 */
const tellOwner = (state: State, { id, academy_id, owner_id }: OwnershipRequestRecord, title: string, body: string) =>
  notify(state, owner_id, {
    notification_type: 'staff_access_update',
    title,
    body,
    academy_id,
    related_entity_type: 'academy_ownership_transfer_request',
    related_entity_id: id,
  });
