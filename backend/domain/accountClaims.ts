import { randomBytes } from 'node:crypto';

import { type AccountClaim } from '@/core/api/records/accountClaim';
import { type Login } from '@backend/records/logins';
import { type AccountClaimRecord } from '@backend/records/players';
import { Refusal } from '@backend/refusal';
import { recordOf, type State } from '@backend/state';

import { claimStatus, closeClaim, openClaimOf } from './accountClaimStatus';
import { isNumberOfAnother, isPlayerLogin, loginOf } from './logins';
import { sendMail } from './mails';
import { ownPlayer, profileFor } from './players';

type Contacts = Pick<AccountClaimRecord, 'email' | 'phone'>;

/** An address in a mail holds the token, which thereby becomes the only good one. */
function sendLink(state: State, claim: AccountClaimRecord) {
  claim.token = randomBytes(24).toString('base64url');
  claim.expires_at = state.clock.instant({ days: -7 });
  sendMail(state, { to: claim.email, edition: 'player', path: `/adult-account-claim?token=${claim.token}` });
}

/** The guardians' access stays as it is until the player accepts. */
export function invitePlayer(state: State, playerId: string, contacts: Contacts, source: AccountClaimRecord['source']) {
  const invited = loginOf(state, contacts.email);
  if (openClaimOf(state, playerId)) throw new Refusal(409, 'This player has an open invitation already.');
  if (invited && !isPlayerLogin(invited)) {
    throw new Refusal(
      409,
      'This email address belongs to a Kevrando Partner account. Enter another one of the player.',
    );
  }
  if (isNumberOfAnother(state, contacts.email, contacts.phone)) {
    throw new Refusal(
      409,
      'This mobile number belongs to another Kevrando account. Enter the email address of that account, or another number.',
    );
  }
  const claim: AccountClaimRecord = {
    id: state.newId(),
    player_id: playerId,
    source,
    token: '',
    ...contacts,
    email_verified: false,
    phone_verified: false,
    phone_code: null,
    review: 'none',
    evidence: null,
    ending: null,
    expires_at: '',
  };
  sendLink(state, claim);
  state.accountClaims.push(claim);
  return claim;
}

export function createClaim(state: State, login: Login, playerId: string, contacts: Contacts) {
  const player = ownPlayer(state, login, playerId);
  if (!profileFor(state, login, player).can_start_account_claim) {
    throw new Refusal(403, 'Only the primary guardian of a grown-up player can send this invitation.');
  }
  if (login.email === contacts.email || login.phone === contacts.phone) {
    throw new Refusal(409, 'These are your own contacts. Enter those of the player.');
  }
  return claimFor(state, login, invitePlayer(state, playerId, contacts, 'guardian'));
}

/** The latest one, whatever has become of it. */
export function latestClaim(state: State, login: Login, playerId: string) {
  ownPlayer(state, login, playerId);
  const claim = state.accountClaims.findLast(({ player_id }) => player_id === playerId);
  return claim ? claimFor(state, login, claim) : null;
}

export function resendClaim(state: State, login: Login, claimId: string) {
  const claim = manageableClaim(state, login, claimId);
  sendLink(state, claim);
  return claimFor(state, login, claim);
}

export function cancelClaim(state: State, login: Login, claimId: string) {
  const claim = manageableClaim(state, login, claimId);
  closeClaim(state, claim, 'cancelled');
  return claimFor(state, login, claim);
}

/** What the support has started is not for the guardians to change. */
const canManage = (state: State, { id }: Login, { source, player_id }: AccountClaimRecord) =>
  source === 'guardian' && recordOf(state.players, player_id).guardian_ids[0] === id;

function manageableClaim(state: State, login: Login, claimId: string) {
  const claim = state.accountClaims.find(({ id }) => id === claimId);
  if (!claim) throw new Refusal(404, 'This invitation is no longer available.');
  if (!canManage(state, login, claim)) {
    throw new Refusal(403, 'Only the primary guardian can change this invitation.');
  }
  if (openClaimOf(state, claim.player_id) !== claim) throw new Refusal(409, 'This invitation has ended already.');
  return claim;
}

const claimFor = (state: State, login: Login, claim: AccountClaimRecord): AccountClaim => ({
  id: claim.id,
  status: claimStatus(state, claim),
  source: claim.source,
  can_manage_account_claim: canManage(state, login, claim),
  player_name: recordOf(state.players, claim.player_id).full_name,
  invited_email: claim.email,
  invited_phone: claim.phone,
  email_verified: claim.email_verified,
  phone_verified: claim.phone_verified,
  expires_at: claim.expires_at,
});
