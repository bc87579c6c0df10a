/*
 * Draws the card that heads the screen of one entry: whether a team or a player entered, how the
 * entry stands, its name, the tournament, the player count and the payment. The entry's status and
 * payment are put into words by the helpers in managedEntries, and this component only lays them
 * out. It keeps no state, so what it shows follows from its two props.
 */
import { StyleSheet, View } from 'react-native';

import { type ManagedEntry } from '@/core/api/records/tournament';
import { Card } from '@/ui/card/Card';
import { Tag } from '@/ui/card/Tag';
import { HeadingText } from '@/ui/text/HeadingText';
import { Icon } from '@/ui/text/Icon';
import { LabelText } from '@/ui/text/LabelText';
import { Text, type TextProps } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { getEntryStatus, isPaymentPending, paymentLabel } from './managedEntries';

export function EntryHeader({ entry, tournamentName }: { entry: ManagedEntry; tournamentName: string }) {
  const isTeam = entry.entry_type === 'team';
  // The payment has a figure of its own further down, so the tag uses getEntryStatus and not the
  // list's getEntryStatusLabel. An entry in pending_cash_approval with a pending payment therefore
  // reads "Pending Cash Approval" here and "Payment due" in the list.
  const { label, tone } = getEntryStatus(entry);
  return (
    <Card style={styles.card}>
      <View style={styles.top}>
        <Icon name={isTeam ? 'account-group-outline' : 'account-outline'} size={20} color={colors.lime} />
        <LabelText style={styles.kind}>{isTeam ? 'TEAM ENTRY' : 'PLAYER ENTRY'}</LabelText>
        <Tag tone={tone} icon="circle-medium">
          {label}
        </Tag>
      </View>
      <HeadingText>{entry.display_name}</HeadingText>
      <View style={styles.tournament}>
        <Icon name="trophy-outline" size={17} color={colors.textSoft} />
        <Text numberOfLines={1} look="cardText" style={styles.kind}>
          {tournamentName}
        </Text>
      </View>
      <View style={styles.details}>
        <Detail label="Players" value={`${entry.participant_count}`} />
        <View style={styles.divider} />
        <Detail label="Payment" value={paymentLabel(entry)} color={isPaymentPending(entry) ? 'warning' : undefined} />
      </View>
    </Card>
  );
}

type DetailProps = { label: string; value: string; color?: TextProps['color'] };

/**
 * Both details take an equal share of the row through flex: 1, which keeps the hairline divider
 * between them in the middle.
 */
const Detail = ({ label, value, color }: DetailProps) => (
  <View style={styles.detail}>
    <Text look="caption">{label}</Text>
    <Text look="value" color={color}>
      {value}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  top: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  kind: { flex: 1 },
  tournament: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  details: {
    flexDirection: 'row',
    gap: spacing.lg,
    paddingTop: spacing.md,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.border,
  },
  detail: { flex: 1, gap: spacing.xs },
  divider: { width: StyleSheet.hairlineWidth, backgroundColor: colors.border },
});
