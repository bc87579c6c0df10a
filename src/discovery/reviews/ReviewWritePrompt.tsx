import { StyleSheet } from 'react-native';

import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { ItemRow } from '@/ui/card/ItemRow';
import { Icon } from '@/ui/text/Icon';
import { colors, radius, spacing } from '@/ui/theme/theme';

export function ReviewWritePrompt({ onPress }: { onPress: () => void }) {
  return (
    <DimmingPressable onPress={onPress} pressedOpacity={0.82} style={styles.row}>
      <ItemRow
        lead={<Icon name="star-plus-outline" size={24} color={colors.lime} />}
        title="Rate this academy"
        subtitle="Add or update your review from this plan."
      >
        <Icon name="chevron-right" size={22} color={colors.muted} />
      </ItemRow>
    </DimmingPressable>
  );
}

const styles = StyleSheet.create({
  row: {
    padding: spacing.lg,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.lime,
    borderRadius: radius.sm,
    backgroundColor: 'rgba(78, 255, 18, 0.12)',
  },
});
