import { useRouter } from 'expo-router';
import { ActivityIndicator, Pressable, StyleSheet } from 'react-native';

import { openRoute } from '@/core/navigation/routeHelpers';
import { type Route } from '@/core/navigation/routes';
import { Icon, type IconName } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, fonts, shadow, spacing } from '@/ui/theme/theme';

const tones = {
  lime: { fill: colors.lime, border: colors.lime, content: colors.black },
  white: { fill: colors.white, border: colors.white, content: colors.black },
  grass: { fill: colors.limeDeep, border: colors.limeDeep, content: colors.text },
  outline: { fill: 'transparent', border: colors.lime, content: colors.text },
  ghost: { fill: colors.surfaceSoft, border: colors.border, content: colors.text },
  dark: { fill: colors.black, border: colors.border, content: colors.text },
};
const disabledTone = { fill: colors.surfaceMuted, border: colors.border, content: colors.muted };

type ButtonProps = {
  /** The label. */
  children: string | (string | number)[];
  onPress?: () => void;
  /** Opened over the current screen when there is no `onPress`. */
  href?: Route;
  tone?: keyof typeof tones;
  icon?: IconName;
  disabled?: boolean;
  loading?: boolean;
};

export function Button({ children, onPress, href, tone = 'lime', icon, disabled, loading }: ButtonProps) {
  const router = useRouter();
  const isActive = !disabled && !loading;
  const isGreyed = disabled && !loading;
  const { fill, border, content } = isGreyed ? disabledTone : tones[tone];

  const press = () => {
    if (onPress) onPress();
    else if (href) openRoute(router, href);
  };

  return (
    <Pressable
      role="button"
      aria-busy={loading}
      disabled={!isActive}
      onPress={press}
      style={({ pressed }) => [
        styles.button,
        { backgroundColor: fill, borderColor: border },
        // Android would draw the shadow of a clear button inside of it.
        !isGreyed && fill !== 'transparent' && shadow,
        loading && styles.loading,
        pressed && isActive && styles.pressed,
      ]}
    >
      {loading && <ActivityIndicator size="small" color={content} />}
      <Text style={[styles.label, { color: content }]}>{children}</Text>
      {icon && !loading && <Icon name={icon} size={18} color={content} />}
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
    borderRadius: 8,
  },
  loading: { opacity: 0.72 },
  pressed: { opacity: 0.82, transform: [{ scale: 0.99 }] },
  label: {
    flexShrink: 1,
    fontFamily: fonts.body,
    fontSize: 13,
    letterSpacing: 1.5,
    textAlign: 'center',
    textTransform: 'uppercase',
  },
});
