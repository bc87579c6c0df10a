import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon, type IconName } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, fonts, spacing } from '@/ui/theme/theme';

type PillProps = { children: ReactNode; active?: boolean; icon?: IconName };

/** Doesn't respond to touch: a choice is a `ChoiceChip`. */
export function Pill({ children, active, icon }: PillProps) {
  const color = active ? colors.lime : colors.textSoft;
  return (
    <View style={[styles.pill, active && styles.active]}>
      {icon && <Icon name={icon} size={14} color={color} style={styles.icon} />}
      <Text style={[styles.label, { color }]}>{children}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: spacing.xs,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.xs,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.border,
    borderRadius: 999,
    backgroundColor: colors.surfaceMuted,
  },
  active: { borderColor: colors.lime, backgroundColor: colors.limeMuted },
  icon: { top: -1 },
  label: { flexShrink: 1, fontFamily: fonts.bodyBold, fontSize: 11, letterSpacing: 0.6 },
});
