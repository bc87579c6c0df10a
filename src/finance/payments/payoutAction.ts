/*
 * Decides the one next step an owner has towards a payout, and words it for the button and
 * caption. The conditions are tested in a fixed order and the first that applies wins: academy,
 * open payout, account, then balance. A result without a destination means that the owner cannot
 * act now.
 */
import { type FinanceTotals } from '@/core/api/records/finance';
import { type PayoutAccount } from '@/core/api/records/payoutAccount';

import { formatAmount } from './financeTexts';

type PayoutActionState = {
  label: string;
  /** What the owner reads below the balance. */
  message: string;
  /** Without one there is nothing to do but wait. */
  destination?: 'account' | 'request';
};

const ADD_ACCOUNT = 'Add and verify a bank account before requesting a payout.';

/** What the owner can do next for a payout. */
export function getPayoutActionState(
  { available_for_payout_minor, reserved_payouts_minor, owner_min_request_minor }: FinanceTotals,
  account: Pick<PayoutAccount, 'status' | 'rejection_reason'> | null,
  isAcademyActive: boolean,
): PayoutActionState {
  // Comes first, so an inactive academy is not sent off to set up an account.
  if (!isAcademyActive) {
    return {
      label: 'Payout unavailable',
      message: 'Payout requests are unavailable while academy operations are not active.',
    };
  }
  // Any reserved amount above zero blocks a second request, even if some balance is still
  // available.
  if (reserved_payouts_minor > 0) {
    return {
      label: 'Payout in progress',
      message: 'An open payout already reserves the available academy balance.',
    };
  }
  if (!account) return { label: 'Set up payout account', message: ADD_ACCOUNT, destination: 'account' };
  // Unlike a pending or disabled account, a rejected one can be corrected by the owner, hence the
  // destination.
  if (account.status === 'rejected') {
    return {
      label: 'Update payout account',
      message: account.rejection_reason || ADD_ACCOUNT,
      destination: 'account',
    };
  }
  if (account.status === 'pending_verification') {
    return {
      label: 'Verification pending',
      message: 'Kevrando must verify the payout account before a request can be submitted.',
    };
  }
  if (account.status === 'disabled') {
    return {
      label: 'Payout unavailable',
      message: 'The payout account is disabled. Contact Kevrando support to restore payouts.',
    };
  }
  // Both are in minor units, and the minimum itself is enough: with a minimum of 50000, a balance
  // of 49999 is refused and 50000 passes.
  if (available_for_payout_minor < owner_min_request_minor) {
    return {
      label: 'Below payout minimum',
      message: `A minimum balance of ${formatAmount(owner_min_request_minor)} is required.`,
    };
  }
  return {
    label: 'Request payout',
    message: 'Request the complete available balance to the verified payout account.',
    destination: 'request',
  };
}
