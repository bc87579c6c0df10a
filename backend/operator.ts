import { type AccountClaimRecord } from '@backend/records/players';

import { approveAcademy, rejectAcademy, suspendAcademy } from './domain/academyApplications';
import { endClosure } from './domain/academyClosures';
import { invitePlayer } from './domain/accountClaims';
import { openClaimOf } from './domain/accountClaimStatus';
import { reviewEvidence } from './domain/accountTakeover';
import { approveCash, rejectCash } from './domain/cashRequests';
import { endRequest } from './domain/ownershipRequests';
import { endTransfer, inviteOwner } from './domain/ownershipTransfers';
import { keptAmount, refundPayment, statusOf } from './domain/payments';
import { reviewAccount } from './domain/payoutAccounts';
import { movePayout, startPayout } from './domain/payouts';
import { purchaseOf } from './domain/purchases';
import { answerSupportCase, closeSupportCase, resolveSupportCase } from './domain/supportCases';
import { recordOf, type State } from './state';
import { contains } from './texts';

/** What happens outside the app. Tests call it, and so does who runs the backend in a terminal. */
export function createOperator(state: State) {
  /** By a part of its name, or by its id. */
  const academyCalled = (name = '') => {
    const academy = state.academies.find((record) => record.id === name || (name && contains(record.name, name)));
    if (!academy) throw new Error(`No academy is called "${name}".`);
    return academy;
  };
  const playerCalled = (name = '') => {
    const player = state.players.find(({ id, full_name }) => id === name || (name && contains(full_name, name)));
    if (!player) throw new Error(`No player is called "${name}".`);
    return player;
  };
  /** The open invitation of a player to take over the own profile. */
  const claimOf = (name?: string): AccountClaimRecord => {
    const player = playerCalled(name);
    const claim = openClaimOf(state, player.id);
    if (!claim) throw new Error(`${player.full_name} has no open invitation.`);
    return claim;
  };
  /** The open one of a player, or the oldest of all. */
  const cashRequestOf = (name = '') => {
    const request = state.payments.find(
      (payment) =>
        statusOf(payment) === 'pending' && contains(recordOf(state.players, payment.player_id).full_name, name),
    );
    if (!request) throw new Error(`Nobody called "${name}" has asked to pay in cash.`);
    return request;
  };

  const cashPaymentOf = (name: string) => {
    const { id, full_name } = playerCalled(name);
    const payment = state.payments.findLast(
      (one) => one.player_id === id && one.provider === 'cash' && keptAmount(one) > 0,
    );
    if (!payment) throw new Error(`No academy holds cash of ${full_name}.`);
    return payment;
  };

  /** An owner's latest wish to hand an academy over. */
  const transferOf = (academy: string) => {
    const { id, name } = academyCalled(academy);
    const request = state.ownershipRequests.findLast(({ academy_id }) => academy_id === id);
    if (!request) throw new Error(`Nobody wants to hand ${name} over.`);
    return request;
  };

  /** The newest with these words in its subject or number, or of all. */
  const ticketAbout = (words = '') => {
    const ticket = state.supportCases.findLast(({ reference, subject }) => contains(`${reference} ${subject}`, words));
    if (!ticket) throw new Error(`No support ticket is about "${words}".`);
    return ticket;
  };

  return {
    /** Kevrando approves an academy's application, or the changes of its profile. */
    approve: (academy: string) => approveAcademy(state, academyCalled(academy)),
    reject: (academy: string, note = 'Please look at your documents again.') =>
      rejectAcademy(state, academyCalled(academy), note),
    suspend: (academy: string, note = 'Players have complained. Please call us.') =>
      suspendAcademy(state, academyCalled(academy), note),
    completeClosure: (academy: string) =>
      endClosure(state, academyCalled(academy), { status: 'completed', reason: null, by: 'Kevrando' }),
    rejectClosure: (academy: string, reason = 'Please talk to your players first.') =>
      endClosure(state, academyCalled(academy), { status: 'rejected', reason, by: 'Kevrando' }),
    /** Kevrando Support answers an owner who wants to hand an academy over. The mail carries the invitation's token. */
    inviteOwner: (academy: string) => inviteOwner(state, transferOf(academy)),
    refuseTransfer: (academy: string, reason = 'We could not reach the next owner.') =>
      endRequest(state, transferOf(academy), 'rejected', reason),
    cancelTransfer: (academy: string, reason = 'The owner has called it off.') => {
      const { id } = transferOf(academy);
      const invitation = state.ownershipInvitations.findLast(({ request_id }) => request_id === id);
      if (!invitation) throw new Error('Nobody has been invited yet.');
      endTransfer(state, invitation, 'cancelled', reason);
    },
    /** An academy has got the money for which a player asked to pay in cash. */
    receiveCash: (player?: string) => approveCash(state, cashRequestOf(player)),
    refuseCash: (player?: string, reason = 'Nobody came to pay.') => rejectCash(state, cashRequestOf(player), reason),
    /** A player asks for the money back that the academy got in cash last. */
    refundCash: (player: string, rupees?: number, reason = 'The player has moved away.') => {
      const payment = cashPaymentOf(player);
      refundPayment(state, payment, {
        label: purchaseOf(state, payment).label,
        reason,
        amount: rupees === undefined ? keptAmount(payment) : Math.round(rupees * 100),
      });
    },
    /** What Kevrando thinks of an academy's bank account. */
    verifyAccount: (academy: string) => reviewAccount(state, academyCalled(academy).id, 'verified'),
    rejectAccount: (academy: string, reason = 'The name on the cheque is another one.') =>
      reviewAccount(state, academyCalled(academy).id, 'rejected', reason),
    disableAccount: (academy: string) => reviewAccount(state, academyCalled(academy).id, 'disabled'),
    /** Kevrando sends an academy its balance, and the bank says how that went. */
    schedulePayout: (academy: string) => startPayout(state, academyCalled(academy).id, 'platform'),
    submitPayout: (academy: string) => movePayout(state, academyCalled(academy).id, 'processing'),
    payPayout: (academy: string) => movePayout(state, academyCalled(academy).id, 'paid'),
    failPayout: (academy: string, reason = 'The bank refused the transfer.') =>
      movePayout(state, academyCalled(academy).id, 'failed', reason),
    reversePayout: (academy: string, reason = 'The account was closed.') =>
      movePayout(state, academyCalled(academy).id, 'reversed', reason),
    /** What Kevrando Support does with a ticket. */
    answer: (ticket?: string, text = 'Thank you for telling us. We are looking into it.') =>
      answerSupportCase(state, ticketAbout(ticket), text),
    askBack: (ticket?: string, text = 'Could you send us a picture of what you see?') =>
      answerSupportCase(state, ticketAbout(ticket), text, 'waiting_for_user'),
    resolve: (ticket?: string, summary = 'This works again.') =>
      resolveSupportCase(state, ticketAbout(ticket), summary),
    close: (ticket?: string) => closeSupportCase(state, ticketAbout(ticket)),
    /** The support invites a grown-up player whose guardian can't be reached. */
    invitePlayer: (player: string, email: string, phone: string) =>
      invitePlayer(state, playerCalled(player).id, { email, phone }, 'support'),
    /** The support wants to know who has been invited. */
    askForEvidence: (player: string) => {
      claimOf(player).review = 'wanted';
    },
    approveEvidence: (player: string) => reviewEvidence(state, claimOf(player), true),
    rejectEvidence: (player: string) => reviewEvidence(state, claimOf(player), false),
    passDays: (days = 1) => {
      // Time that is no number would stop everything, and nothing of what happened can be undone.
      if (!(days > 0 && days < 10_000)) throw new Error('Only a number of days can pass.');
      state.clock.advance({ days });
    },
  };
}
