import { StyleSheet, View } from 'react-native';

import { formatTicketUpdate, statusTone } from '@/communication/tickets/ticketTexts';
import { type SupportCase } from '@/core/api/records/support';
import { supportCategoryLabel, supportStatusLabel } from '@/core/domain/supportTopics';
import { PressableCard } from '@/ui/card/PressableCard';
import { Tag } from '@/ui/card/Tag';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

type TicketRowProps = { ticket: SupportCase; today: string; onPress: () => void };

export function TicketRow({ ticket: { subject, status, category, last_message_at }, today, onPress }: TicketRowProps) {
  const isWaiting = status === 'waiting_for_user';
  const label = supportStatusLabel(status);
  const update = formatTicketUpdate(last_message_at, today);
  return (
    <PressableCard aria-label={`${subject}. ${label}. ${update}.`} onPress={onPress} style={styles.row}>
      <Icon
        name={isWaiting ? 'message-alert-outline' : 'ticket-confirmation-outline'}
        size={22}
        color={isWaiting ? colors.danger : colors.lime}
      />
      <View style={styles.texts}>
        <View style={styles.head}>
          <Text look="cardTitle" numberOfLines={1} adjustsFontSizeToFit={false} style={styles.subject}>
            {subject}
          </Text>
          <Tag asWritten tone={statusTone(status)}>
            {label}
          </Tag>
        </View>
        <Text look="caption" numberOfLines={1}>
          {`${supportCategoryLabel(category)} · ${update}`}
        </Text>
      </View>
      <Icon name="chevron-right" size={22} color={colors.muted} />
    </PressableCard>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: spacing.xs },
  /** A long subject takes a line for itself. */
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.xs, columnGap: spacing.sm },
  subject: { flexGrow: 1, flexShrink: 1 },
});
