import { type AccountClaimStatus } from '@/core/api/records/accountClaim';
import { type AccountClaimRecord, type Player } from '@backend/records/players';
import { type State } from '@backend/state';

import { discardFile } from './files';

/** Without a review nothing but the acceptance is left, also while the contacts are still to be confirmed. */
const statusByReview: Record<AccountClaimRecord['review'], AccountClaimStatus> = {
  none: 'pending_acceptance',
  wanted: 'evidence_required',
  submitted: 'under_review',
  approved: 'pending_acceptance',
};

const hasExpired = (state: State, { expires_at }: AccountClaimRecord) => Date.parse(expires_at) <= state.clock.now();

export const claimStatus = (state: State, claim: AccountClaimRecord): AccountClaimStatus =>
  claim.ending ?? (hasExpired(state, claim) ? 'expired' : statusByReview[claim.review]);

/** Nobody looks at a proof of identity any more that has come with it. */
export function closeClaim(state: State, claim: AccountClaimRecord, ending: NonNullable<AccountClaimRecord['ending']>) {
  claim.ending = ending;
  discardFile(state, claim.evidence);
  claim.evidence = null;
}

/** The invitation of a player that can still be accepted, if there is one. */
export const openClaimOf = (state: State, playerId: string) =>
  state.accountClaims.find((claim) => claim.player_id === playerId && !claim.ending && !hasExpired(state, claim));

/** Why nobody may delete a player now: the profile is on its way to the player's own login. */
export function handoverOf(state: State, { id, full_name }: Player) {
  const claim = openClaimOf(state, id);
  const remedy = claim?.source === 'support' ? 'ask Kevrando Support to cancel it' : 'cancel it';
  return claim && `${full_name} has been invited to take over their profile. Wait for that, or ${remedy} first.`;
}
