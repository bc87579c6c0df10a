/*
 * Holds both sides of handing an academy to a new owner: the present owner's requests for a
 * successor, and the successor's answer to the invitation. An invitation is found in one of two
 * ways, by the token in the body through invitationWith, or by login and transfer id through
 * invitationFor. Both ways end in the same domain functions for previewing, accepting and
 * declining, so a change there affects the token routes and the id routes alike. Activation exists
 * only by token and sets a password, whereas accepting needs a login that is already signed in.
 */
import { z } from 'zod';

import { type academyApi as academyClient } from '@/core/api/academyApi';
import { type authApi as authClient } from '@/core/api/authApi';
import { normalizeIndianMobile } from '@/core/domain/contacts';
import { endRequest, publicRequests, requestTransfer, transferReadiness } from '@backend/domain/ownershipRequests';
import {
  acceptTransfer,
  activateOwner,
  endTransfer,
  invitationFor,
  invitationWith,
  previewTransfer,
  transferRecord,
  transfersFor,
} from '@backend/domain/ownershipTransfers';
import { type Answers, anyone, signedIn, staffWith } from '@backend/http/operation';
import { recordOf } from '@backend/state';

import { filledText, filter, legalConsent, newPassword, phone } from './fields';

/**
 * Guards all four request routes and none of the transfer routes, where the token or the login
 * leads to the invitation instead. In a new request the recipient's phone is normalized first and
 * checked by the phone schema afterwards. Swapping the two would refuse numbers that only become
 * valid once normalized.
 */
const owner = staffWith('academy_owner');

/** The part of the academies' namespace with which an owner asks for a successor. */
export const ownershipRequestApi = {
  getOwnershipTransferReadiness: owner(
    'GET /academies/:academyId/ownership-transfer-readiness',
    {},
    ({ state, login, academy }) => transferReadiness(state, login, academy),
  ),
  listOwnershipTransferRequests: owner(
    'GET /academies/:academyId/ownership-transfer-requests',
    {},
    ({ state, academy }) => publicRequests(state, academy.id),
  ),
  createOwnershipTransferRequest: owner(
    'POST /academies/:academyId/ownership-transfer-requests',
    {
      body: {
        recipient_full_name: filledText('Enter the name of the next owner.'),
        recipient_email: z.email('Enter a valid email address.'),
        recipient_phone: z.string().transform(normalizeIndianMobile).pipe(phone),
        previous_owner_action: z.enum(['remove', 'academy_admin']),
        reason: z.string().min(10, 'Explain why, in at least 10 characters.'),
      },
    },
    ({ state, login, academy, body }) => requestTransfer(state, login, academy, body),
  ),
  cancelOwnershipTransferRequest: owner(
    'POST /ownership-transfer-requests/:ownershipRequestId/cancel',
    {},
    ({ state, params }) => endRequest(state, recordOf(state.ownershipRequests, params.ownershipRequestId), 'cancelled'),
  ),
} satisfies Answers<typeof academyClient>;

/**
 * Asks only for a string. Whether it belongs to an invitation is left to invitationWith, which
 * each handler with this field calls before anything else.
 */
const invite = { invite_token: z.string() };
/**
 * Activation and both ways of accepting demand these. Each must be exactly true, so false or a
 * missing field is refused with its message. The handlers pass none of them on to the domain, so
 * this schema is where they are enforced: removing a line here drops that demand without any other
 * code noticing.
 */
const declarations = {
  is_at_least_18: z.literal(true, 'Confirm that you are at least 18 years old.'),
  owner_declaration_accepted: z.literal(true, 'Accept the responsibility of an owner.'),
  payout_reverification_acknowledged: z.literal(true, 'Confirm that the payout account is verified again.'),
};

/** The part of the logins' namespace with which one becomes an academy's owner. */
export const ownershipTransferApi = {
  previewOwnershipTransfer: anyone('POST /auth/ownership-transfers/preview', { body: invite }, ({ state, body }) =>
    previewTransfer(state, invitationWith(state, body.invite_token)),
  ),
  previewOwnershipTransferById: signedIn(
    'GET /auth/ownership-transfers/:transferId/preview',
    {},
    ({ state, login, params }) => previewTransfer(state, invitationFor(state, login, params.transferId)),
  ),
  listOwnershipTransfers: signedIn(
    'GET /auth/ownership-transfers',
    { query: { academy_id: filter } },
    ({ state, login, query }) => transfersFor(state, login, query.academy_id),
  ),
  getOwnershipTransfer: signedIn('GET /auth/ownership-transfers/:transferId', {}, ({ state, login, params }) =>
    transferRecord(state, login, params.transferId),
  ),
  activateOwnershipTransfer: anyone(
    'POST /auth/ownership-transfers/activate',
    { body: { ...invite, ...legalConsent, ...declarations, password: newPassword } },
    ({ state, body }) => activateOwner(state, invitationWith(state, body.invite_token), body.password),
  ),
  acceptOwnershipTransfer: signedIn(
    'POST /auth/ownership-transfers/accept',
    { body: { ...invite, ...declarations } },
    ({ state, login, body }) => acceptTransfer(state, login, invitationWith(state, body.invite_token)),
  ),
  acceptOwnershipTransferById: signedIn(
    'POST /auth/ownership-transfers/:transferId/accept',
    { body: declarations },
    ({ state, login, params }) => acceptTransfer(state, login, invitationFor(state, login, params.transferId)),
  ),
  declineOwnershipTransfer: anyone('POST /auth/ownership-transfers/decline', { body: invite }, ({ state, body }) =>
    endTransfer(state, invitationWith(state, body.invite_token), 'declined'),
  ),
  declineOwnershipTransferById: signedIn(
    'POST /auth/ownership-transfers/:transferId/decline',
    {},
    ({ state, login, params }) => endTransfer(state, invitationFor(state, login, params.transferId), 'declined'),
  ),
} satisfies Answers<typeof authClient>;
