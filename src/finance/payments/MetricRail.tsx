import { StyleSheet } from 'react-native';

import { type FinanceTotals } from '@/core/api/records/finance';
import { Card } from '@/ui/card/Card';
import { Rail } from '@/ui/card/Rail';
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
  <Rail decelerationRate="fast">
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
  </Rail>
);

const styles = StyleSheet.create({
  // As wide as its amount, which must not lose a digit.
  metric: { minWidth: 128, gap: spacing.xs, padding: spacing.md },
});
