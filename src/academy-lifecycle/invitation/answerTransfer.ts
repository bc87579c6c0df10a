import { authApi } from '@/core/api/authApi';
import { ApiError } from '@/core/api/client';
import { isUncertain } from '@/core/api/isUncertain';
import {
  type OwnershipTransferPreview,
  type OwnershipTransferResult,
  type RecipientAccountType,
} from '@/core/api/records/ownershipTransfer';
import { unlessDone } from '@/core/data/unlessDone';
import { legalConsent } from '@/core/domain/newPassword';
import { lookUp } from '@/core/lookUp';

/** An invitation is opened by the token of its mail, or in the app by its id, with the invited login. */
export type InvitationKey = { token: string } | { transferId: string; accessToken: string };

export const previewTransfer = (key: InvitationKey) =>
  'token' in key
    ? authApi.previewOwnershipTransfer(key.token)
    : authApi.previewOwnershipTransferById(key.transferId, key.accessToken);

const decline = (key: InvitationKey) =>
  'token' in key
    ? authApi.declineOwnershipTransfer(key.token)
    : authApi.declineOwnershipTransferById(key.transferId, key.accessToken);

/** Declines once, however often it is called: after a try whose answer got lost, an invitation that has ended is declined. */
export function createDecline() {
  let mayBeDone = false;
  const send = (key: InvitationKey) =>
    decline(key).catch((failure: unknown) => {
      mayBeDone ||= isUncertain(failure);
      throw failure;
    });
  return (key: InvitationKey) =>
    unlessDone<OwnershipTransferResult>(send(key), async () =>
      mayBeDone && (await hasEnded(key)) ? { message: 'You have declined this invitation.' } : undefined,
    );
}

const hasEnded = (key: InvitationKey) =>
  previewTransfer(key).then(
    () => false,
    (failure: unknown) => failure instanceof ApiError && [404, 409, 410].includes(failure.status),
  );

type Acceptance = { password: string; accessToken: string | undefined };

/** An invitation counts once: after a lost answer a second try would be refused, though the academy has its new owner. */
export const acceptTransfer = (key: InvitationKey, preview: OwnershipTransferPreview, acceptance: Acceptance) =>
  unlessDone<OwnershipTransferResult>(accept(key, preview, acceptance), () =>
    preview.has_account
      ? findAccepted(preview, acceptance.accessToken ?? '')
      : findAcceptedByNew(preview, acceptance.password),
  );

async function findAccepted({ academy_name, expires_at }: OwnershipTransferPreview, accessToken: string) {
  const transfers = await authApi.listOwnershipTransfers(accessToken);
  const transfer = transfers.find(
    (one) => one.display_status === 'completed' && one.academy_name === academy_name && one.expires_at === expires_at,
  );
  return transfer && { academy_id: transfer.recommended_academy_id ?? undefined, message: '' };
}

/** The login exists, with the password that was chosen for it. */
async function findAcceptedByNew(preview: OwnershipTransferPreview, password: string) {
  const { access_token, refresh_token } = await authApi.login(preview.invited_email ?? '', password);
  const accepted = await findAccepted(preview, access_token);
  await authApi.logout(refresh_token).catch(() => undefined);
  return accepted;
}

/** With the login that was invited, or with a new one for who has none. */
function accept(key: InvitationKey, { has_account }: OwnershipTransferPreview, { password, accessToken }: Acceptance) {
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
