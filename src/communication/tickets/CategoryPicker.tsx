import { StyleSheet, View } from 'react-native';

import { type SupportCategory } from '@/core/domain/supportTopics';
import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { IconButton } from '@/ui/button/IconButton';
import { BottomSheet } from '@/ui/overlay/BottomSheet';
import { HeadingText } from '@/ui/text/HeadingText';
import { Icon } from '@/ui/text/Icon';
import { LabelText } from '@/ui/text/LabelText';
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
    <View style={styles.head}>
      <View style={styles.title}>
        <LabelText>SUPPORT TOPIC</LabelText>
        <HeadingText>What do you need help with?</HeadingText>
      </View>
      <IconButton framed icon="close" label="Close" onPress={onClose} />
    </View>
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
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, paddingBottom: spacing.md },
  title: { flex: 1, gap: spacing.xs },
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
