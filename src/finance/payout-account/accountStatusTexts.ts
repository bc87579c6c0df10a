/*
 * Holds the icons, colours and wording for each status of a payout account in one table. The
 * account view uses the main texts and the editor uses the edit part, both through statusTextsOf,
 * so the two screens agree on what a status means.
 */
import { type PayoutAccount, type PayoutAccountStatus } from '@/core/api/records/payoutAccount';
import { lookUp } from '@/core/lookUp';
import { type IconName } from '@/ui/text/Icon';

type StatusTexts = {
  icon: IconName;
  /**
   * Names for the status card; the notice in the editor has its own set of tones in the edit part.
   * A verified account is therefore "lime" in the view, yet its edit notice is a "warning".
   */
  color: 'warning' | 'lime' | 'danger' | 'muted';
  /** How the account stands. */
  eyebrow: string;
  title: string;
  /**
   * For a rejected account the view prefers the stored rejection reason and shows this only
   * without one.
   */
  body: string;
  /** What a change of it means. */
  edit: { icon: IconName; tone: 'warning' | 'danger' | 'neutral'; text: string };
};

/**
 * Keyed by the status type, so a status added there fails type checking until it has its texts
 * here. At run time a status without an entry gets those of pending_verification.
 */
const statuses: Record<PayoutAccountStatus, StatusTexts> = {
  pending_verification: {
    icon: 'clock-outline',
    color: 'warning',
    eyebrow: 'Pending review',
    title: 'Verification in progress',
    body: 'Kevrando is reviewing the bank details and proof. Payouts remain paused until verification is complete.',
    edit: {
      icon: 'clock-edit-outline',
      tone: 'warning',
      text: 'Submitting changes restarts verification. Payouts remain paused until the updated account is approved.',
    },
  },
  verified: {
    icon: 'check-decagram-outline',
    color: 'lime',
    eyebrow: 'Verified',
    title: 'Ready for payouts',
    body: 'This account is verified and can receive academy settlements.',
    edit: {
      icon: 'information-outline',
      tone: 'warning',
      text: 'Changing a verified account pauses future payout scheduling until the new account is verified.',
    },
  },
  rejected: {
    icon: 'alert-circle-outline',
    color: 'danger',
    eyebrow: 'Rejected',
    title: 'Update required',
    body: 'Correct the bank details and submit them again.',
    edit: {
      icon: 'alert-circle-outline',
      tone: 'danger',
      text: 'Correct the rejected details and attach a clear bank proof before resubmitting.',
    },
  },
  disabled: {
    icon: 'bank-off-outline',
    color: 'muted',
    eyebrow: 'Disabled',
    title: 'Payout account disabled',
    body: 'Contact Kevrando support before scheduling another payout.',
    edit: {
      icon: 'bank-off-outline',
      tone: 'neutral',
      text: 'This account is disabled. Contact Kevrando support if you need help before resubmitting.',
    },
  },
};

/** One that a later backend knows is taken for one that is still reviewed. */
export const statusTextsOf = ({ status }: PayoutAccount) => lookUp(statuses, status) ?? statuses.pending_verification;
