import { StyleSheet, View } from 'react-native';

import { Card } from '@/ui/card/Card';
import { Icon, type IconName } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

export type SummaryItem = { icon: IconName; label: string; value: string };

/** A few facts side by side, each as wide as the others. */
export const SummaryStrip = ({ items }: { items: SummaryItem[] }) => (
  <Card style={styles.strip}>
    {items.map(({ icon, label, value }, index) => (
      <View key={label} style={[styles.item, index > 0 && styles.ruled]}>
        <Icon name={icon} size={18} color={colors.lime} />
        <Text look="cardTitle" numberOfLines={1}>
          {value}
        </Text>
        <Text look="caption" style={styles.label}>
          {label}
        </Text>
      </View>
    ))}
  </Card>
);

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', gap: 0, paddingHorizontal: 0 },
  item: { flex: 1, alignItems: 'center', gap: 2, paddingHorizontal: spacing.sm },
  ruled: { borderLeftWidth: StyleSheet.hairlineWidth, borderLeftColor: colors.border },
  label: { textAlign: 'center' },
});
