import { StyleSheet } from 'react-native';

import { type SupportCategory } from '@/core/domain/supportTopics';
import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { BottomSheet } from '@/ui/overlay/BottomSheet';
import { SheetHead } from '@/ui/overlay/SheetHead';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

type CategoryPickerProps = {
  categories: readonly SupportCategory[];
  selectedCategory?: SupportCategory;
  visible: boolean;
  onClose: () => void;
  onSelect: (category: SupportCategory) => void;
};

export const CategoryPicker = ({ categories, selectedCategory, visible, onClose, onSelect }: CategoryPickerProps) => (
  <BottomSheet isHigh aria-label="Support topics" closeLabel="Close topic picker" visible={visible} onClose={onClose}>
    <SheetHead label="SUPPORT TOPIC" title="What do you need help with?" onClose={onClose} />
    {categories.map((category) => {
      const isSelected = category === selectedCategory;
      return (
        <DimmingPressable
          key={category.id}
          aria-selected={isSelected}
          onPress={() => {
            onSelect(category);
            onClose();
          }}
          style={styles.row}
        >
          <Icon name={category.icon} size={22} color={colors.lime} />
          <Text look="value" style={styles.label}>
            {category.label}
          </Text>
          <Icon
            name={isSelected ? 'check' : 'chevron-right'}
            size={22}
            color={isSelected ? colors.lime : colors.muted}
          />
        </DimmingPressable>
      );
    })}
  </BottomSheet>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 52,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.border,
  },
  label: { flex: 1 },
});
