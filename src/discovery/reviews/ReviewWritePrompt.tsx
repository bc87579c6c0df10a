import { StyleSheet, View } from 'react-native';

import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, radius, spacing } from '@/ui/theme/theme';

export function ReviewWritePrompt({ onPress }: { onPress: () => void }) {
  return (
    <DimmingPressable onPress={onPress} pressedOpacity={0.82} style={styles.row}>
      <Icon name="star-plus-outline" size={24} color={colors.lime} />
      <View style={styles.texts}>
        <Text look="cardTitle">Rate this academy</Text>
        <Text look="cardText">Add or update your review from this plan.</Text>
      </View>
      <Icon name="chevron-right" size={22} color={colors.muted} />
    </DimmingPressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    padding: spacing.lg,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.lime,
    borderRadius: radius.sm,
    backgroundColor: 'rgba(78, 255, 18, 0.12)',
  },
  texts: { flex: 1, gap: 2 },
});
