import { StyleSheet, View } from 'react-native';

import { type SupportCase } from '@/core/api/records/support';
import { supportStatusLabel } from '@/core/domain/supportTopics';
import { Card } from '@/ui/card/Card';
import { Tag } from '@/ui/card/Tag';
import { HeadingText } from '@/ui/text/HeadingText';
import { Icon, type IconName } from '@/ui/text/Icon';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { formatTicketTime, statusTone } from './ticketTexts';

export function TicketSummary({ ticket }: { ticket: SupportCase }) {
  const { status, priority, subject, player_name, academy_name, created_at } = ticket;
  return (
    <Card style={styles.card}>
      <View style={styles.line}>
        <Tag tone={statusTone(status)}>{supportStatusLabel(status)}</Tag>
        {priority !== 'normal' && <LabelText color="warning">{`${priority} PRIORITY`}</LabelText>}
      </View>
      <HeadingText>{subject}</HeadingText>
      {player_name && <ContextRow icon="account-outline" label="Player" value={player_name} />}
      {academy_name && <ContextRow icon="office-building-outline" label="Academy" value={academy_name} />}
      <ContextRow icon="calendar-outline" label="Created" value={formatTicketTime(created_at)} />
    </Card>
  );
}

const ContextRow = ({ icon, label, value }: { icon: IconName; label: string; value: string }) => (
  <View style={styles.line}>
    <Icon name={icon} size={18} color={colors.muted} />
    <Text look="cardText" color="muted">
      {label}
    </Text>
    <Text look="value" numberOfLines={1} adjustsFontSizeToFit={false} style={styles.value}>
      {value}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  value: { flex: 1, textAlign: 'right' },
});
