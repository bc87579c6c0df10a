import { StyleSheet } from 'react-native';

import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { type Choice } from '@/ui/form/ChoiceRow';
import { DropdownMenu } from '@/ui/overlay/DropdownMenu';
import { type Anchor, type Covered, ROW } from '@/ui/overlay/placeMenu';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

type LanguageDropdownOverlayProps = Covered & {
  anchor?: Anchor;
  visible: boolean;
  options: Choice<string>[];
  selectedValues: string[];
  onToggle: (value: string) => void;
  onClose: () => void;
};

/** Stays open for as many choices as the user likes. */
export const LanguageDropdownOverlay = ({
  options,
  selectedValues,
  onToggle,
  ...menu
}: LanguageDropdownOverlayProps) => (
  <DropdownMenu aria-label="Languages" closeLabel="Close languages" {...menu}>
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
  </DropdownMenu>
);

const styles = StyleSheet.create({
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
