import { type AcceptedAccountClaim, type AccountClaimPreview } from '@/core/api/records/accountClaim';
import { type DocumentUpload } from '@/core/api/records/upload';
import { type Login } from '@backend/records/logins';
import { type AccountClaimRecord } from '@backend/records/players';
import { Refusal } from '@backend/refusal';
import { recordOf, type State } from '@backend/state';

import { claimStatus, closeClaim, openClaimOf } from './accountClaimStatus';
import { checkCode, createCode } from './codes';
import { discardFile, keepFile } from './files';
import { createLogin, isNumberOfAnother, isPlayerLogin, loginOf, maskEmail, maskPhone } from './logins';
import { notify } from './notifications';
import { checkCurrentPassword } from './passwords';
import { leaveUnusedPlayers } from './playerDeletion';
import { signIn } from './tokens';

/** What the invited player does, who is known by the token of the link alone. */

const LARGEST_EVIDENCE = 8 * 1024 * 1024;

function claimWith(state: State, token: string) {
  const claim = state.accountClaims.find((record) => record.token === token);
  if (!claim) throw new Refusal(404, 'This invitation link is not valid. Ask for a new one.');
  return claim;
}

function openClaimWith(state: State, token: string) {
  const claim = claimWith(state, token);
  if (openClaimOf(state, claim.player_id) !== claim) throw new Refusal(409, 'This invitation has ended.');
  return claim;
}

function previewOf(state: State, claim: AccountClaimRecord): AccountClaimPreview {
  return {
    status: claimStatus(state, claim),
    player_name: recordOf(state.players, claim.player_id).full_name,
    expires_at: claim.expires_at,
    masked_email: maskEmail(claim.email),
    masked_phone: maskPhone(claim.phone),
    email_verified: claim.email_verified,
    phone_verified: claim.phone_verified,
    requires_evidence: claim.review !== 'none',
    evidence_uploaded: claim.review === 'submitted' || claim.review === 'approved',
    has_existing_account: loginOf(state, claim.email) !== undefined,
  };
}

export const previewClaim = (state: State, token: string) => previewOf(state, claimWith(state, token));

/** The link has reached its reader. */
export function verifyClaimEmail(state: State, token: string) {
  const claim = openClaimWith(state, token);
  claim.email_verified = true;
  return previewOf(state, claim);
}

export function requestPhoneCode(state: State, token: string) {
  const claim = openClaimWith(state, token);
  claim.phone_code = createCode(state);
  return { masked_phone: maskPhone(claim.phone), dev_verification_code: claim.phone_code.digits };
}

export function confirmPhoneCode(state: State, token: string, digits: string) {
  const claim = openClaimWith(state, token);
  checkCode(state, claim.phone_code, digits);
  claim.phone_verified = true;
  return previewOf(state, claim);
}

const hasContacts = ({ email_verified, phone_verified }: AccountClaimRecord) => email_verified && phone_verified;

/** Another picture takes the place of one that nobody has reviewed yet. */
export function submitEvidence(state: State, token: string, evidence: DocumentUpload) {
  const claim = openClaimWith(state, token);
  if (!hasContacts(claim)) throw new Refusal(409, 'Verify your email address and mobile number first.');
  if (claim.review !== 'wanted' && claim.review !== 'submitted') {
    throw new Refusal(409, 'This invitation needs no identity evidence.');
  }
  if (Buffer.byteLength(evidence.file_base64, 'base64') > LARGEST_EVIDENCE) {
    throw new Refusal(413, 'The identity image must be 8 MB or smaller.');
  }
  const picture = keepFile(state, evidence, () => false);
  discardFile(state, claim.evidence);
  Object.assign(claim, { evidence: picture, review: 'submitted' } satisfies Partial<AccountClaimRecord>);
  return previewOf(state, claim);
}

export function declineClaim(state: State, token: string) {
  const claim = openClaimWith(state, token);
  endClaim(state, claim, 'cancelled', 'declined the invitation. Nothing has changed for you.');
  return previewOf(state, claim);
}

/** The profile is the player's alone from now on, with all that has ever happened to it. */
export function acceptClaim(state: State, token: string, password: string, caller?: Login): AcceptedAccountClaim {
  const claim = openClaimWith(state, token);
  if (claimStatus(state, claim) !== 'pending_acceptance') {
    throw new Refusal(409, 'Your identity has to be reviewed before you can accept.');
  }
  if (!hasContacts(claim)) throw new Refusal(409, 'Verify your email address and mobile number first.');
  const { email, phone } = claim;
  if (isNumberOfAnother(state, email, phone)) {
    throw new Refusal(409, 'Your mobile number belongs to another Kevrando account by now. Ask for a new invitation.');
  }
  const known = loginOf(state, email);
  if (known) checkInvited(known, password, caller);

  const player = recordOf(state.players, claim.player_id);
  const login =
    known ??
    createLogin(
      state,
      { full_name: player.full_name, email, email_verified: true, phone, primary_role: 'player' },
      password,
    );
  leaveUnusedPlayers(state, login);
  endClaim(state, claim, 'completed', 'now controls the profile, with all of its history.');
  Object.assign(player, { login_id: login.id, guardian_ids: [], email, phone });
  return { tokens: signIn(state, login), player_id: player.id };
}

function checkInvited(known: Login, password: string, caller?: Login) {
  if (!isPlayerLogin(known)) throw new Refusal(409, 'Your email address belongs to a Kevrando Partner account by now.');
  if (caller !== known) throw new Refusal(403, 'Sign in with the account that was invited.');
  checkCurrentPassword(known, password);
}

/** The picture is gone once the support has decided. */
export function reviewEvidence(state: State, claim: AccountClaimRecord, isApproved: boolean) {
  if (claim.review !== 'submitted') throw new Refusal(409, 'There is nothing to review.');
  discardFile(state, claim.evidence);
  claim.evidence = null;
  if (isApproved) claim.review = 'approved';
  else endClaim(state, claim, 'rejected', 'could not be identified. Contact Support before you try again.');
}

/** Tells all guardians, as long as they are. */
function endClaim(
  state: State,
  claim: AccountClaimRecord,
  ending: NonNullable<AccountClaimRecord['ending']>,
  news: string,
) {
  const { id, full_name, guardian_ids } = recordOf(state.players, claim.player_id);
  closeClaim(state, claim, ending);
  for (const guardianId of guardian_ids) {
    notify(state, guardianId, {
      notification_type: 'account_handover_update',
      title: 'Account handover',
      body: `${full_name} ${news}`,
      player_id: id,
    });
  }
}
