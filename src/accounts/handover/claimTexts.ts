import { type AccountClaim, type AccountClaimStatus } from '@/core/api/records/accountClaim';
import { type PlayerProfile } from '@/core/api/records/player';
import { lookUp } from '@/core/lookUp';

type StatusText = { label: string; body: string; isFinal?: boolean };

const expired = {
  label: 'Invitation expired',
  body: 'This invitation is no longer valid. Send a new invitation when you are ready.',
};

const statusTexts: Record<AccountClaimStatus, StatusText> = {
  evidence_required: {
    label: 'Evidence required',
    body: 'The adult player must upload identity evidence from their secure invitation.',
  },
  under_review: {
    label: 'Under review',
    body: 'Kevrando Support is checking the identity information submitted by the adult player.',
  },
  pending_acceptance: {
    label: 'Pending acceptance',
    body: 'Contact checks are complete. The adult player can now review and accept the handover.',
  },
  completed: {
    label: 'Handover completed',
    body: 'The adult player now controls this profile and all of its existing history.',
    isFinal: true,
  },
  rejected: {
    label: 'Review rejected',
    body: 'Support could not approve the identity review. Check the notification or contact Support.',
    isFinal: true,
  },
  cancelled: {
    label: 'Invitation cancelled',
    body: 'This invitation no longer works. Guardian access was not changed.',
    isFinal: true,
  },
  expired: { ...expired, isFinal: true },
};

export function describeClaim({ status, email_verified, phone_verified }: AccountClaim): StatusText {
  const texts = lookUp<StatusText>(statusTexts, status) ?? expired;
  // No status says that an invitation without a review still waits for the contacts.
  return status === 'pending_acceptance' && !(email_verified && phone_verified)
    ? { ...texts, body: 'The adult player still has to verify their contacts, and can then accept the handover.' }
    : texts;
}

/** Why nobody can be invited for now, and whether the support can help. */
export const ineligibility = ({ management_status }: PlayerProfile) =>
  management_status === 'guardian_managed_minor'
    ? { title: 'Not eligible yet', body: 'Account handover becomes available on the player’s 18th birthday.' }
    : {
        title: 'Support review needed',
        body: 'Only the primary guardian can send this invitation. Contact Kevrando Support if the primary guardian is unavailable.',
        needsSupport: true,
      };
