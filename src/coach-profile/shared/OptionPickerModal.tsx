import { StyleSheet } from 'react-native';

import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { BottomSheet } from '@/ui/overlay/BottomSheet';
import { SheetHead } from '@/ui/overlay/SheetHead';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

export type PickerOption = { label: string; value: string };

type OptionPickerModalProps = {
  title: string;
  visible: boolean;
  options: PickerOption[];
  selectedValue: string;
  onClose: () => void;
  onSelect: (value: string) => void;
};

/** One of many short options, which takes the place of the last choice. */
export const OptionPickerModal = ({
  title,
  visible,
  options,
  selectedValue,
  onClose,
  onSelect,
}: OptionPickerModalProps) => (
  <BottomSheet
    isHigh
    aria-label={title}
    closeLabel="Close selector"
    visible={visible}
    head={<SheetHead title={title} onClose={onClose} />}
    onClose={onClose}
  >
    {options.map(({ label, value }) => {
      const isSelected = value === selectedValue;
      return (
        <DimmingPressable
          key={value}
          aria-selected={isSelected}
          onPress={() => {
            onSelect(value);
            onClose();
          }}
          style={styles.option}
        >
          <Text look="entry" color={isSelected ? 'lime' : 'text'} style={styles.text}>
            {label}
          </Text>
          {isSelected && <Icon name="check" size={20} color={colors.lime} />}
        </DimmingPressable>
      );
    })}
  </BottomSheet>
);

const styles = StyleSheet.create({
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 48,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.border,
  },
  text: { flex: 1 },
});
