import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Icon, type IconName } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, radius, screen, shadow, spacing } from '@/ui/theme/theme';

import { closeByPress } from './closeByPress';
import { ModalLayer } from './ModalLayer';

export type Option = {
  icon: IconName;
  label: string;
  destructive?: boolean;
  disabled?: boolean;
  onPress: () => void;
};

type OptionsMenuProps = {
  visible: boolean;
  /** Of the area around the menu. */
  closeLabel: string;
  /** Where the button that opened it ends, from the top of the window, unless it stands in the header. */
  below?: number;
  /** What the options are for, where that isn't plain. */
  title?: string;
  options: Option[];
  /** Why something is missing among them. */
  hint?: string;
  onClose: () => void;
};

/** Hangs below the button at the end of a header or a card. It closes before what was chosen begins. */
export function OptionsMenu({ visible, closeLabel, below, title, options, hint, onClose }: OptionsMenuProps) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <ModalLayer fades visible={visible} onClose={onClose}>
      <View style={[styles.column, { paddingTop: top, paddingBottom: bottom + spacing.lg }]}>
        {/* Gives way where the menu would reach beyond the end of the screen. */}
        <View style={[styles.above, { height: below === undefined ? 50 : below - top }]} />
        <View style={styles.panel}>
          {title && (
            <Text look="caption" numberOfLines={1} adjustsFontSizeToFit={false} style={styles.text}>
              {title}
            </Text>
          )}
          {options.map(({ icon, label, destructive, disabled, onPress }) => (
            <Pressable
              key={label}
              role="button"
              disabled={disabled}
              onPress={() => {
                onClose();
                onPress();
              }}
              style={({ pressed }) => [styles.option, pressed && styles.pressed, disabled && styles.disabled]}
            >
              <Icon name={icon} size={20} color={destructive ? colors.danger : colors.lime} />
              <Text look="value" color={destructive ? 'danger' : undefined}>
                {label}
              </Text>
            </Pressable>
          ))}
          {hint && (
            <Text look="caption" style={styles.text}>
              {hint}
            </Text>
          )}
        </View>
      </View>
      {/* After the menu, so that the keyboard and screen readers begin in there. */}
      <Pressable
        role="button"
        aria-label={closeLabel}
        onPress={closeByPress(onClose)}
        style={[StyleSheet.absoluteFill, styles.backdrop]}
      />
    </ModalLayer>
  );
}

const styles = StyleSheet.create({
  backdrop: { backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  column: {
    zIndex: 1,
    flex: 1,
    width: '100%',
    maxWidth: screen.maxWidth,
    alignSelf: 'center',
    alignItems: 'flex-end',
    paddingRight: spacing.md,
    pointerEvents: 'box-none',
  },
  above: { flexShrink: 1, pointerEvents: 'none' },
  panel: {
    flexShrink: 0,
    width: 230,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.border,
    borderRadius: radius.md,
    backgroundColor: colors.surfaceSoft,
    overflow: 'hidden',
    ...shadow,
  },
  text: { paddingHorizontal: spacing.lg, paddingVertical: spacing.md },
  option: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 50, paddingHorizontal: spacing.lg },
  pressed: { backgroundColor: colors.surfaceMuted },
  disabled: { opacity: 0.5 },
});
