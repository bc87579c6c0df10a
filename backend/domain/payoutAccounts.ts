import { type PayoutAccount, type PayoutAccountSubmission } from '@/core/api/records/payoutAccount';
import { type AcademyRecord } from '@backend/records/academies';
import { type PayoutAccountRecord } from '@backend/records/payments';
import { Refusal } from '@backend/refusal';
import { type State } from '@backend/state';

import { discardFile, keepFile } from './files';
import { tellStaff } from './notifications';
import { memberWith } from './rights';

export const accountOf = (state: State, academyId: string) =>
  state.payoutAccounts.find(({ academy_id }) => academy_id === academyId);

export function publicAccount(state: State, academyId: string): PayoutAccount | null {
  const account = accountOf(state, academyId);
  if (!account) return null;
  const { academy_id: _academy, ...answer } = account;
  return answer;
}

/** Creates an academy's account or replaces its details. Either way it has to be verified anew. */
export function submitAccount(state: State, academy: AcademyRecord, submission: PayoutAccountSubmission) {
  const {
    account_number,
    account_number_confirmation,
    declaration_accepted: _declared,
    verification_document_content_type: content_type,
    verification_document_base64: image_base64,
    ...details
  } = submission;
  const held = accountOf(state, academy.id);
  // A handover takes the proof away, and leaves the number of who owned the academy before.
  if (!held?.verification_document_url && !account_number) throw new Refusal(422, 'Enter the bank account number.');
  if (account_number !== account_number_confirmation) throw new Refusal(422, 'The account numbers are not the same.');

  discardFile(state, held?.verification_document_url);
  const proof = { file_name: details.verification_document_name, content_type, image_base64 };
  const account: PayoutAccountRecord = {
    id: held?.id ?? state.newId(),
    academy_id: academy.id,
    ...details,
    masked_account_number: account_number ? `•••• ${account_number.slice(-4)}` : held!.masked_account_number,
    verification_document_url: keepFile(state, proof, (login) =>
      Boolean(memberWith(state, login, academy, ['manage_payout_account'])),
    ),
    status: 'pending_verification',
    verified_at: null,
    rejection_reason: null,
  };
  if (held) Object.assign(held, account);
  else state.payoutAccounts.push(account);
  tellStaff(state, academy.id, ['academy_owner'], {
    notification_type: 'payout_update',
    title: held ? 'Your payout account was changed' : 'Your payout account was submitted',
    body: `Payouts to ${details.account_holder_name} wait until Kevrando has verified it.`,
    action_url: '/partner-payout-account',
  });
  return publicAccount(state, academy.id)!;
}

const decisions = {
  verified: 'Your payout account is verified',
  rejected: 'Your payout account needs attention',
  disabled: 'Your payout account is disabled',
};

/** Kevrando has looked at an account. */
export function reviewAccount(
  state: State,
  academyId: string,
  status: keyof typeof decisions,
  reason: string | null = null,
) {
  const account = accountOf(state, academyId);
  if (!account) throw new Error('This academy has no payout account.');
  // It may be the one of who owned the academy before.
  if (status === 'verified' && account.status !== 'pending_verification') {
    throw new Error('This account does not await its verification.');
  }
  account.status = status;
  account.verified_at = status === 'verified' ? state.clock.instant() : null;
  account.rejection_reason = reason;
  tellStaff(state, academyId, ['manage_payout_account'], {
    notification_type: 'payout_update',
    title: decisions[status],
    body: reason ?? `${account.account_holder_name}, ${account.masked_account_number}`,
    action_url: '/partner-payout-account',
  });
}
