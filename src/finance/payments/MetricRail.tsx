import { ScrollView, StyleSheet } from 'react-native';

import { type FinanceTotals } from '@/core/api/records/finance';
import { Card } from '@/ui/card/Card';
import { LabelText } from '@/ui/text/LabelText';
import { Text, type TextProps } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

import { formatAmount } from './financeTexts';

const metrics: { label: string; field: keyof FinanceTotals; color?: TextProps['color'] }[] = [
  { label: 'Academy net', field: 'academy_net_revenue_minor', color: 'lime' },
  { label: 'Gross revenue', field: 'gross_revenue_minor' },
  { label: 'Paid out', field: 'paid_payouts_minor' },
  { label: 'Commission', field: 'kevrando_commission_minor', color: 'danger' },
  { label: 'Gateway fees', field: 'gateway_fees_minor', color: 'danger' },
  { label: 'Reserved', field: 'reserved_payouts_minor' },
];

/** Where the money of all payments went. */
export const MetricRail = ({ totals }: { totals: FinanceTotals }) => (
  <ScrollView
    horizontal
    decelerationRate="fast"
    showsHorizontalScrollIndicator={false}
    style={styles.rail}
    contentContainerStyle={styles.metrics}
  >
    {metrics.map(({ label, field, color = 'text' }) => (
      <Card key={field} style={styles.metric}>
        <Text look="sectionTitle" color={color} numberOfLines={1}>
          {formatAmount(totals[field])}
        </Text>
        <LabelText color="muted" numberOfLines={1}>
          {label}
        </LabelText>
      </Card>
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({
  // To the edges of the screen, where a part of the next one shows that there are more.
  rail: { flexGrow: 0, marginHorizontal: -spacing.lg },
  metrics: { gap: spacing.md, paddingHorizontal: spacing.lg },
  // As wide as its amount, which must not lose a digit.
  metric: { minWidth: 128, gap: spacing.xs, padding: spacing.md },
});
