import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';

import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { Icon, type IconName } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, fonts, spacing } from '@/ui/theme/theme';

export type HeroButtonProps = {
  label: string;
  onPress: () => void;
  variant?: 'primary' | 'outline';
  accessibilityLabel?: string;
  icon?: IconName;
  style?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
};

/** A button over a picture, as wide as the screen. */
export function HeroButton({
  label,
  onPress,
  variant = 'primary',
  accessibilityLabel = label,
  icon,
  style,
  labelStyle,
}: HeroButtonProps) {
  const color = variant === 'primary' ? colors.black : colors.lime;
  return (
    <DimmingPressable aria-label={accessibilityLabel} onPress={onPress} style={[styles.button, looks[variant], style]}>
      <Text style={[styles.label, { color }, labelStyle]}>{label}</Text>
      {icon && <Icon name={icon} size={20} color={color} />}
    </DimmingPressable>
  );
}

const looks = StyleSheet.create({
  primary: { backgroundColor: colors.lime, borderColor: colors.lime },
  outline: { backgroundColor: '#030604A6', borderColor: colors.lime },
});

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    minHeight: 56,
    paddingHorizontal: spacing.lg,
    borderWidth: 2,
    borderRadius: 8,
  },
  label: { fontFamily: fonts.heading, fontSize: 15, letterSpacing: 1.6 },
});
