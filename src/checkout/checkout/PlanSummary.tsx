import { StyleSheet, View } from 'react-native';

import { type Academy } from '@/core/api/records/academy';
import { type Plan } from '@/core/api/records/plan';
import { planFromApi } from '@/core/domain/academyViews';
import { Card } from '@/ui/card/Card';
import { Tag } from '@/ui/card/Tag';
import { HeadingText } from '@/ui/text/HeadingText';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { formatCompactAmount } from './compactAmount';

/** What is bought, and what it costs. */
export function PlanSummary({ academy, plan }: { academy: Academy; plan: Plan }) {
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
      <View style={styles.subtotal}>
        <Text look="label" color="muted">
          SUBTOTAL
        </Text>
        <Text look="value">{price}</Text>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  tag: { flexDirection: 'row' },
  texts: { gap: spacing.xs },
  subtotal: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.md,
    paddingTop: spacing.md,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.border,
  },
});
