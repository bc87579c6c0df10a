import { StyleSheet, View } from 'react-native';

import { type Academy } from '@/core/api/records/academy';
import { type Plan } from '@/core/api/records/plan';
import { type PlayerProfile } from '@/core/api/records/player';
import { planFromApi } from '@/core/domain/academyViews';
import { Card } from '@/ui/card/Card';
import { Tag } from '@/ui/card/Tag';
import { HeadingText } from '@/ui/text/HeadingText';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { formatCompactAmount } from './compactAmount';

/** What is bought, for whom, and what it costs. */
export function PlanSummary({ academy, plan, player }: { academy: Academy; plan: Plan; player?: PlayerProfile }) {
  const { name, sessionCount, price } = planFromApi(plan);
  return (
    <Card style={styles.card}>
      <View style={styles.tag}>
        <Tag tone="accent">SUMMARY</Tag>
      </View>
      <View style={styles.texts}>
        <HeadingText>{name}</HeadingText>
        <Text look="cardText">{`${sessionCount} sessions • ${academy.name}`}</Text>
      </View>
      <Text look="figure" color="lime">
        {formatCompactAmount(price)}
      </Text>
      {player && <SummaryRow label="PLAYER" value={player.full_name} />}
      <SummaryRow label="SUBTOTAL" value={price} />
    </Card>
  );
}

const SummaryRow = ({ label, value }: { label: string; value: string }) => (
  <View style={styles.row}>
    <Text look="label" color="muted">
      {label}
    </Text>
    <Text look="value" style={styles.value}>
      {value}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  tag: { flexDirection: 'row' },
  texts: { gap: spacing.xs },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.md,
    paddingTop: spacing.md,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.border,
  },
  value: { flexShrink: 1, textAlign: 'right' },
});
