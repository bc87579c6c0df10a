/*
 * Turns the status of an ended invitation into a card with a reason and a button that writes to
 * support under a fitting subject. For a status without an entry it shows nothing.
 */
import { type AccountClaimStatus } from '@/core/api/records/accountClaim';
import { emailSupport } from '@/core/domain/support';
import { StateCard } from '@/ui/loading/StateCard';

type Ending = { title: string; body: string; subject: string };

/**
 * Shared by cancelled and expired, where the remedy is the same and only the title differs.
 */
const ended = {
  body: 'Ask your guardian to send a new invitation, or email Kevrando Support if the guardian is unavailable.',
  subject: 'Adult player account handover help',
};

/**
 * Partial, since statuses such as "under_review" have no ending. That lets the caller render
 * ClaimEnding whatever the status is.
 */
const endings: Partial<Record<AccountClaimStatus, Ending>> = {
  rejected: {
    title: 'Identity review needs attention',
    body: 'Kevrando Support could not approve the submitted details. Contact Support before trying again.',
    subject: 'Adult player account handover review',
  },
  cancelled: { title: 'Invitation cancelled', ...ended },
  expired: { title: 'Invitation expired', ...ended },
};

/** Why nothing comes of an invitation, and who can help. */
export function ClaimEnding({ status }: { status: AccountClaimStatus }) {
  const ending = endings[status];
  return ending ? (
    <StateCard
      icon="alert-circle-outline"
      title={ending.title}
      body={ending.body}
      actionLabel="Email support"
      actionIcon="email-outline"
      onAction={() => void emailSupport(ending.subject)}
    />
  ) : null;
}
