import { authApi } from '@/core/api/authApi';
import { type OwnershipTransferPreview, type RecipientAccountType } from '@/core/api/records/ownershipTransfer';
import { legalConsent } from '@/core/domain/newPassword';
import { lookUp } from '@/core/lookUp';

/** An invitation is opened by the token of its mail, or in the app by its id, with the invited login. */
export type InvitationKey = { token: string } | { transferId: string; accessToken: string };

export const declineTransfer = (key: InvitationKey) =>
  'token' in key
    ? authApi.declineOwnershipTransfer(key.token)
    : authApi.declineOwnershipTransferById(key.transferId, key.accessToken);

type Acceptance = { password: string; accessToken: string | undefined };

/** With the login that was invited, or with a new one for who has none. */
export function acceptTransfer(
  key: InvitationKey,
  { has_account }: OwnershipTransferPreview,
  { password, accessToken }: Acceptance,
) {
  if (!('token' in key)) return authApi.acceptOwnershipTransferById(key.transferId, key.accessToken);
  if (!has_account) return authApi.activateOwnershipTransfer({ invite_token: key.token, password, ...legalConsent });
  return authApi.acceptOwnershipTransfer(key.token, accessToken ?? '');
}

const accountTypes: Partial<Record<RecipientAccountType, string>> = {
  new_user: 'New Partner user · creates a login from this invitation',
  coach: 'Existing coach · other academy roles stay unchanged',
  academy_admin: 'Existing academy admin · other academy roles stay unchanged',
  academy_owner: 'Existing academy owner · other academy roles stay unchanged',
};

/** None for an account that can't own an academy. */
export const ownershipAccountTypeLabel = (type: RecipientAccountType) => lookUp(accountTypes, type);
