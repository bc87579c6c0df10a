/*
 * Draws a title, an icon and a tick box as one press target that is announced as a switch. It
 * keeps no state: onPress carries no value, so the caller has to flip active, and the colours, the
 * border and the tick all follow from it.
 */
import { StyleSheet } from 'react-native';

import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { TickBox } from '@/ui/form/TickBox';
import { Icon, type IconName } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, radius, spacing } from '@/ui/theme/theme';

type ToggleRowProps = { title: string; icon: IconName; active: boolean; onPress: () => void };

/** Something that a coach has or hasn't. */
export const ToggleRow = ({ title, icon, active, onPress }: ToggleRowProps) => (
  <DimmingPressable role="switch" aria-checked={active} onPress={onPress} style={[styles.row, active && styles.active]}>
    <Icon name={icon} size={20} color={active ? colors.lime : colors.muted} />
    <Text look="value" style={styles.title}>
      {title}
    </Text>
    <TickBox checked={active} />
  </DimmingPressable>
);

/**
 * The active style comes after the row style in the array, so its border colour wins.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 52,
    padding: spacing.md,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.md,
  },
  active: { borderColor: colors.lime, backgroundColor: '#4EFF1214' },
  title: { flex: 1 },
});
