import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Icon, type IconName } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, radius, shadow, spacing } from '@/ui/theme/theme';

import { ModalLayer } from './ModalLayer';

type Option = { icon: IconName; label: string; disabled?: boolean; onPress: () => void };

type OptionsMenuProps = {
  visible: boolean;
  /** Of the area around the menu. */
  closeLabel: string;
  options: Option[];
  onClose: () => void;
};

/** Hangs below the button at the end of a screen's header. It closes before what was chosen begins. */
export function OptionsMenu({ visible, closeLabel, options, onClose }: OptionsMenuProps) {
  const { top } = useSafeAreaInsets();
  return (
    <ModalLayer fades visible={visible} onClose={onClose}>
      <Pressable
        role="button"
        aria-label={closeLabel}
        onPress={onClose}
        style={[StyleSheet.absoluteFill, styles.backdrop]}
      />
      <View style={[styles.panel, { top: top + 50 }]}>
        {options.map(({ icon, label, disabled, onPress }) => (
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
            <Icon name={icon} size={20} color={colors.lime} />
            <Text look="value">{label}</Text>
          </Pressable>
        ))}
      </View>
    </ModalLayer>
  );
}

const styles = StyleSheet.create({
  backdrop: { backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  panel: {
    position: 'absolute',
    right: 0,
    width: 210,
    marginRight: spacing.md,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.border,
    borderRadius: radius.md,
    backgroundColor: colors.surfaceSoft,
    overflow: 'hidden',
    ...shadow,
  },
  option: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 50, paddingHorizontal: spacing.lg },
  pressed: { backgroundColor: colors.surfaceMuted },
  disabled: { opacity: 0.5 },
});
