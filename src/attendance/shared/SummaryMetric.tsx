import { StyleSheet } from 'react-native';

import { Card } from '@/ui/card/Card';
import { Text, type TextProps } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

type SummaryMetricProps = {
  /** None while nobody knows. */
  value?: number;
  label: string;
  accent?: boolean;
  color?: TextProps['color'];
};

/** One of three figures in a row above a list. */
export const SummaryMetric = ({ value, label, accent, color = accent ? 'lime' : 'text' }: SummaryMetricProps) => (
  <Card style={styles.metric}>
    <Text look="figure" color={color}>
      {value ?? '–'}
    </Text>
    <Text look="caption" numberOfLines={2}>
      {label}
    </Text>
  </Card>
);

const styles = StyleSheet.create({ metric: { flex: 1, gap: spacing.xs, padding: spacing.md } });
