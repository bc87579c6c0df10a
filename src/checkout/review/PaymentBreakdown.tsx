import { StyleSheet, View } from 'react-native';

import { type Plan } from '@/core/api/records/plan';
import { formatMoney } from '@/core/format';
import { SectionCard } from '@/ui/card/SectionCard';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

export function PaymentBreakdown({ plan, sport }: { plan: Plan; sport: string }) {
  const price = formatMoney(plan.price_minor, plan.currency_code, 'needed');
  return (
    <SectionCard icon="receipt-text-outline" title="PAYMENT BREAKDOWN">
      <PaymentRow label={`${sport} plan`} value={price} />
      <PaymentRow label="Taxes & fees" value="Included" />
      <View style={styles.divider} />
      <PaymentRow strong label="Total Amount" value={price} />
    </SectionCard>
  );
}

const PaymentRow = ({ label, value, strong }: { label: string; value: string; strong?: boolean }) => (
  <View style={styles.row}>
    <Text look={strong ? 'cardTitle' : 'cardText'} style={styles.label}>
      {label}
    </Text>
    <Text look={strong ? 'sectionTitle' : 'value'} color={strong ? 'lime' : 'text'}>
      {value}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.lg },
  label: { flexShrink: 1 },
  divider: { height: StyleSheet.hairlineWidth, backgroundColor: colors.border },
});
