import { type OwnershipTransfer, type PreviousOwnerAction } from '@/core/api/records/ownershipTransfer';
import { lookUp } from '@/core/lookUp';
import { type TagTone } from '@/ui/card/Tag';
import { type IconName } from '@/ui/text/Icon';

/** Anything but a stay is a farewell. */
export const staysAsAdmin = ({ previous_owner_action }: { previous_owner_action: PreviousOwnerAction }) =>
  previous_owner_action === 'academy_admin';

type Badge = { label: string; tone: TagTone; color: 'lime' | 'warning' | 'muted' | 'danger' };

const badges: Partial<Record<string, Badge>> = {
  completed: { label: 'COMPLETED', tone: 'accent', color: 'lime' },
  approved: { label: 'APPROVED', tone: 'accent', color: 'lime' },
  requested: { label: 'UNDER REVIEW', tone: 'warning', color: 'warning' },
  pending: { label: 'PENDING', tone: 'warning', color: 'warning' },
  expired: { label: 'EXPIRED', tone: 'muted', color: 'muted' },
};

/** Of a request to support, or of an invitation. */
export const badgeOf = (status: string): Badge =>
  lookUp(badges, status) ?? { label: status.toUpperCase(), tone: 'danger', color: 'danger' };

type RecordTexts = { icon: IconName; color: 'lime' | 'danger' | 'muted' | 'warning'; title: string; body: string };

const records: Record<OwnershipTransfer['display_status'], RecordTexts> = {
  completed: {
    icon: 'shield-check-outline',
    color: 'lime',
    title: 'Ownership transferred',
    body: 'The secure academy handover is complete.',
  },
  declined: {
    icon: 'account-cancel-outline',
    color: 'danger',
    title: 'Invitation declined',
    body: 'The current academy owner remains unchanged.',
  },
  cancelled: {
    icon: 'close-circle-outline',
    color: 'danger',
    title: 'Transfer cancelled',
    body: 'No academy ownership changes were made.',
  },
  expired: {
    icon: 'clock-alert-outline',
    color: 'muted',
    title: 'Invitation expired',
    body: 'Kevrando Support can issue a new invitation after reconfirming the recipient.',
  },
  pending: {
    icon: 'email-outline',
    color: 'warning',
    title: 'Ownership invitation pending',
    body: 'Ownership remains unchanged until the invited recipient accepts.',
  },
};

/** Of a state that isn't known yet, too: it is still to end. */
export function recordTextsOf({ display_status }: OwnershipTransfer) {
  const texts = lookUp(records, display_status);
  return { ...(texts ?? records.pending), badge: badgeOf(texts ? display_status : 'pending') };
}

type Recommendation = { icon: IconName; title: string; body: string; button: string };

/** What the signed-in user is advised to do next. */
export function recommendationOf(transfer: OwnershipTransfer): Recommendation | undefined {
  const { academy_name, recommended_academy_name: name } = transfer;
  switch (transfer.recommended_action) {
    case 'review_invitation':
      return {
        icon: 'email-open-outline',
        title: 'Review the invitation',
        body: `Confirm your responsibilities before accepting ownership of ${academy_name}.`,
        button: 'REVIEW INVITATION',
      };
    case 'open_academy':
      return {
        icon: 'office-building-outline',
        title: `Open ${name || academy_name}`,
        body: 'Your active permissions will be loaded in this academy workspace.',
        button: 'OPEN ACADEMY',
      };
    case 'open_workspace':
      return {
        icon: 'view-grid-outline',
        title: name ? `Continue with ${name}` : 'Continue with your remaining academy',
        body: `${academy_name} changed ownership, but your other academy access remains active.`,
        button: 'OPEN REMAINING ACADEMY',
      };
    case 'account_options':
      return {
        icon: 'account-cog-outline',
        title: 'Choose what to do next',
        body: 'You no longer have an active academy workspace, but your personal Kevrando account remains available.',
        button: 'VIEW ACCOUNT OPTIONS',
      };
    default:
      return undefined;
  }
}
