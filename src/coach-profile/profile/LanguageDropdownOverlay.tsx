import { Pressable, ScrollView, StyleSheet } from 'react-native';

import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { type Choice } from '@/ui/form/ChoiceRow';
import { ModalLayer } from '@/ui/overlay/ModalLayer';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, radius, shadow, spacing } from '@/ui/theme/theme';

import { type Anchor, placeChecklist, ROW, type Surroundings } from './placeChecklist';

type LanguageDropdownOverlayProps = Surroundings & {
  /** Of the button that opens it; none until that has been measured. */
  anchor?: Anchor;
  visible: boolean;
  options: Choice<string>[];
  selectedValues: string[];
  onToggle: (value: string) => void;
  onClose: () => void;
};

/** Floats at its button, and stays open for as many choices as the user likes. */
export function LanguageDropdownOverlay({
  anchor,
  visible,
  options,
  selectedValues,
  onToggle,
  onClose,
  ...surroundings
}: LanguageDropdownOverlayProps) {
  if (!anchor) return null;
  const { x: left, width } = anchor;
  return (
    <ModalLayer fades aria-label="Languages" visible={visible} onClose={onClose}>
      <Pressable role="button" aria-label="Close languages" onPress={onClose} style={StyleSheet.absoluteFill} />
      <ScrollView
        bounces={false}
        showsVerticalScrollIndicator={false}
        style={[styles.menu, { left, width, ...placeChecklist(anchor, options.length, surroundings) }]}
      >
        {options.map(({ label, value }, index) => {
          const isSelected = selectedValues.includes(value);
          return (
            <DimmingPressable
              key={value}
              role="checkbox"
              aria-checked={isSelected}
              onPress={() => onToggle(value)}
              style={[styles.option, index > 0 && styles.divided, isSelected && styles.selected]}
            >
              <Text look="entry" style={styles.label}>
                {label}
              </Text>
              <Icon
                name={isSelected ? 'checkbox-marked' : 'checkbox-blank-outline'}
                size={22}
                color={isSelected ? colors.lime : colors.muted}
              />
            </DimmingPressable>
          );
        })}
      </ScrollView>
    </ModalLayer>
  );
}

const styles = StyleSheet.create({
  menu: {
    position: 'absolute',
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.md,
    backgroundColor: colors.surfaceSoft,
    ...shadow,
  },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: ROW,
    paddingHorizontal: spacing.lg,
  },
  divided: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.border },
  selected: { backgroundColor: '#4EFF1214' },
  label: { flex: 1 },
});
