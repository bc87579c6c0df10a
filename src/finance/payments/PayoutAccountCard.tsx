/*
 * Shows the state of an academy's payout account as a coloured row, with a button for managing it
 * where the caller passes onManage. The account's status selects an entry from a table of looks,
 * and that entry's body function turns the account into the caption. With no account at all, a
 * fixed look asks for one to be added.
 */
import { StyleSheet } from 'react-native';

import { type PayoutAccount, type PayoutAccountStatus } from '@/core/api/records/payoutAccount';
import { lookUp } from '@/core/lookUp';
import { TextButton } from '@/ui/button/TextButton';
import { Card } from '@/ui/card/Card';
import { IconTile } from '@/ui/card/IconTile';
import { ItemRow } from '@/ui/card/ItemRow';
import { type IconName } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

import { bankLine } from './financeTexts';

type Look = {
  icon: IconName;
  label: string;
  color: 'lime' | 'warning' | 'danger' | 'muted';
  /**
   * A function because the text can depend on the account: the bank line for a pending or verified
   * one, the stored reason for a rejected one.
   */
  body: (account: PayoutAccount) => string;
};

/**
 * Keyed by the full status type, so a status added to PayoutAccountStatus fails type checking
 * until it has a look here.
 */
const looks: Record<PayoutAccountStatus, Look> = {
  pending_verification: { icon: 'clock-outline', label: 'VERIFICATION PENDING', color: 'warning', body: bankLine },
  verified: { icon: 'check-decagram-outline', label: 'PAYOUT ACCOUNT VERIFIED', color: 'lime', body: bankLine },
  rejected: {
    icon: 'alert-circle-outline',
    label: 'PAYOUT SETUP NEEDS ATTENTION',
    color: 'danger',
    // An empty reason falls back to the general text as well, since || treats it like a missing
    // one.
    body: ({ rejection_reason }) => rejection_reason || 'Correct the submitted bank details.',
  },
  disabled: {
    icon: 'bank-off-outline',
    label: 'PAYOUT ACCOUNT DISABLED',
    color: 'muted',
    body: () => 'Contact Kevrando support before the next settlement.',
  },
};

/**
 * Its body is plain text, as there is no account to derive it from.
 */
const notSet = {
  icon: 'bank-plus',
  label: 'PAYOUT SETUP INCOMPLETE',
  color: 'warning',
  body: 'Add and verify a bank account before Kevrando can schedule a settlement.',
} as const;

type PayoutAccountCardProps = {
  account: PayoutAccount | null;
  /** For who may do so. */
  onManage?: () => void;
};

/** Whether payouts have somewhere to go. */
export function PayoutAccountCard({ account, onManage }: PayoutAccountCardProps) {
  // Null stays null and leads to notSet below. A status that the table does not know is shown as
  // pending verification, so it never appears as verified.
  const look = account && (lookUp(looks, account.status) ?? looks.pending_verification);
  // Calling body here gives both branches the same shape, with body as a string that the caption
  // can render.
  const { icon, label, color, body } = look ? { ...look, body: look.body(account) } : notSet;
  return (
    <Card style={styles.card}>
      <ItemRow
        lead={<IconTile icon={icon} color={color} />}
        title={label}
        titleColor={color}
        note={
          <Text look="caption" numberOfLines={2}>
            {body}
          </Text>
        }
      />
      {onManage && (
        <TextButton
          icon="chevron-right"
          aria-label={account ? 'Manage payout account' : 'Set up payout account'}
          onPress={onManage}
        >
          {account ? 'Manage' : 'Set up'}
        </TextButton>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.lg },
});
