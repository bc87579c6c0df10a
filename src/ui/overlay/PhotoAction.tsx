import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';

import { Icon, type IconName } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, fonts, radius, spacing } from '@/ui/theme/theme';

type PhotoActionProps = {
  icon: IconName;
  label: string;
  onPress: () => void;
  destructive?: boolean;
  disabled?: boolean;
  busy?: boolean;
};

export function PhotoAction({ icon, label, onPress, destructive, disabled, busy }: PhotoActionProps) {
  const color = disabled ? colors.mutedDark : destructive ? colors.danger : colors.text;
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-busy={busy}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View style={[styles.box, destructive && !disabled && styles.warning]}>
        {busy ? <ActivityIndicator size="small" color={color} /> : <Icon name={icon} size={23} color={color} />}
      </View>
      <Text style={[styles.label, { color }]}>{label}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 62, paddingHorizontal: spacing.lg },
  pressed: { backgroundColor: colors.surfaceSoft },
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 36,
    height: 36,
    borderRadius: radius.sm,
    backgroundColor: colors.surfaceMuted,
  },
  warning: { backgroundColor: 'rgba(255, 136, 92, 0.12)' },
  label: { fontFamily: fonts.bodyBold, fontSize: 15 },
});
