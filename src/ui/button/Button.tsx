import { ActivityIndicator, Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { Icon, type IconName } from '@/ui/text/Icon';
import { Text, type TextProps } from '@/ui/text/Text';
import { colors, radius, shadow, spacing } from '@/ui/theme/theme';

import { type PressProps, usePress } from './usePress';

type Tone = {
  fill: string;
  border: string;
  content: NonNullable<TextProps['color']>;
  /** Casts no shadow: Android would draw it inside of a clear button. */
  isClear?: boolean;
};

const tones = {
  lime: { fill: colors.lime, border: colors.lime, content: 'black' },
  white: { fill: colors.white, border: colors.white, content: 'black' },
  grass: { fill: colors.limeDeep, border: colors.limeDeep, content: 'text' },
  outline: { fill: 'transparent', border: colors.lime, content: 'text', isClear: true },
  ghost: { fill: colors.surfaceSoft, border: colors.border, content: 'text' },
  dark: { fill: colors.black, border: colors.border, content: 'text' },
  /** Takes something away for good. */
  danger: { fill: 'transparent', border: colors.danger, content: 'danger', isClear: true },
  /** Lies over a picture. */
  glass: { fill: '#030604A6', border: colors.lime, content: 'lime', isClear: true },
} satisfies Record<string, Tone>;
const greyed: Tone = { fill: colors.surfaceMuted, border: colors.border, content: 'muted', isClear: true };

export type ButtonProps = PressProps & {
  /** The label. */
  children: string | (string | number)[];
  tone?: keyof typeof tones;
  /** For the answer to one row or card of many. */
  small?: boolean;
  icon?: IconName;
  disabled?: boolean;
  /** What it started still runs. */
  loading?: boolean;
  /** Says so meanwhile, in place of the label. */
  loadingLabel?: string;
  /** A link leaves the app. */
  role?: 'button' | 'link';
  /** Where the label alone says too little to who can't see what stands around it. */
  'aria-label'?: string;
  /** Its place among others, as `flex: 1`. */
  style?: StyleProp<ViewStyle>;
};

export function Button({
  children,
  onPress,
  href,
  tone = 'lime',
  small,
  icon,
  disabled,
  loading,
  loadingLabel,
  role = 'button',
  'aria-label': label,
  style,
}: ButtonProps) {
  const press = usePress({ onPress, href });
  const isActive = !disabled && !loading;
  const { fill, border, content, isClear }: Tone = disabled && !loading ? greyed : tones[tone];
  const text = [(loading && loadingLabel) || children].flat().join('');

  return (
    <Pressable
      role={role}
      aria-label={label ?? text}
      aria-busy={loading}
      disabled={!isActive}
      hitSlop={small ? 2 : undefined}
      onPress={press}
      style={({ pressed }) => [
        styles.button,
        small && styles.small,
        { backgroundColor: fill, borderColor: border },
        !isClear && shadow,
        loading && styles.loading,
        pressed && isActive && styles.pressed,
        style,
      ]}
    >
      {loading && <ActivityIndicator size="small" color={colors[content]} />}
      <Text look={small ? 'action' : 'button'} color={content} style={styles.label}>
        {text}
      </Text>
      {icon && !loading && <Icon name={icon} size={18} color={colors[content]} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    minHeight: 52,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.sm,
    borderWidth: 1.5,
    borderRadius: radius.sm,
  },
  small: { minHeight: 40, paddingHorizontal: spacing.md, paddingVertical: spacing.xs, borderWidth: 1 },
  loading: { opacity: 0.72 },
  pressed: { opacity: 0.82, transform: [{ scale: 0.99 }] },
  label: { flexShrink: 1, textAlign: 'center' },
});
