import { StyleSheet, View } from 'react-native';

import { Card } from '@/ui/card/Card';
import { Icon, type IconName } from '@/ui/text/Icon';
import { Text, type TextProps } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

type SummaryMetricProps = {
  /** None while nobody knows. */
  value?: number;
  label: string;
  accent?: boolean;
  color?: NonNullable<TextProps['color']>;
  icon?: IconName;
};

/** One of three figures in a row above a list. */
export const SummaryMetric = ({ value, label, accent, color = accent ? 'lime' : 'text', icon }: SummaryMetricProps) => (
  <Card style={styles.metric}>
    <View style={styles.head}>
      <Text look="figure" color={color}>
        {value ?? '–'}
      </Text>
      {icon && <Icon name={icon} size={20} color={colors[color]} />}
    </View>
    <Text look="caption" numberOfLines={2}>
      {label}
    </Text>
  </Card>
);

const styles = StyleSheet.create({
  metric: { flex: 1, gap: spacing.xs, padding: spacing.md },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
