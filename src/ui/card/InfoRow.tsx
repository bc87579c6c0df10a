import { StyleSheet, View } from 'react-native';

import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

/** One fact of a card, below a thin line: its name at the left, its value at the right. */
export const InfoRow = ({ label, value }: { label: string; value: string }) => (
  <View style={styles.row}>
    <Text look="cardText" color="muted">
      {label}
    </Text>
    <Text look="value" style={styles.value}>
      {value}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: spacing.lg,
    paddingVertical: spacing.md,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.border,
  },
  value: { flexShrink: 1, textAlign: 'right' },
});
