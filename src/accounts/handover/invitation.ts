import { ApiError } from '@/core/api/client';
import { playerApi } from '@/core/api/playerApi';
import { type AccountClaim } from '@/core/api/records/accountClaim';
import { normalizeEmail, normalizeIndianMobile } from '@/core/domain/contacts';

/** The contacts as they are typed. */
export type Invitation = { email: string; phone: string; isConfirmed: boolean };

export const emptyInvitation: Invitation = { email: '', phone: '', isConfirmed: false };

export type Contacts = { email: string; phone: string };

/** What is sent of an invitation; none where something is missing. */
export function contactsIn({ email, phone, isConfirmed }: Invitation): Contacts | undefined {
  const contacts = { email: normalizeEmail(email) ?? '', phone: normalizeIndianMobile(phone) ?? '' };
  return isConfirmed && contacts.email && contacts.phone ? contacts : undefined;
}

/**
 * Changes the invitation of a player. Where an answer gets lost, the change may have been made all the same: the latest
 * invitation tells.
 */
export async function changeClaim(
  playerId: string,
  accessToken: string,
  change: () => Promise<AccountClaim>,
  isMade: (claim: AccountClaim) => boolean,
) {
  try {
    return await change();
  } catch (failure) {
    if (!(failure instanceof ApiError)) throw failure;
    const claim = await playerApi.getAccountClaim(playerId, accessToken).catch(() => null);
    if (!claim || !isMade(claim)) throw failure;
    return claim;
  }
}
