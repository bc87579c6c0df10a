import { LayoutAnimation, StyleSheet, View } from 'react-native';

import { RadioRow } from '@/ui/form/RadioRow';
import { BottomSheet } from '@/ui/overlay/BottomSheet';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

type FilterMenuProps<Value> = {
  visible: boolean;
  title: string;
  options: { value: Value | undefined; label: string }[];
  selected: Value | undefined;
  onSelect: (value: Value | undefined) => void;
  onClose: () => void;
};

export const FilterMenu = <Value,>({
  visible,
  title,
  options,
  selected,
  onSelect,
  onClose,
}: FilterMenuProps<Value>) => (
  <BottomSheet visible={visible} aria-label={title} closeLabel="Close filter" onClose={onClose}>
    <View role="radiogroup" aria-label={title} style={styles.options}>
      <Text role="heading" look="heading">
        {title}
      </Text>
      {options.map(({ value, label }, index) => (
        <RadioRow
          key={index}
          checked={value === selected}
          onChoose={() => {
            LayoutAnimation.easeInEaseOut();
            onSelect(value);
          }}
        >
          {label}
        </RadioRow>
      ))}
    </View>
  </BottomSheet>
);

const styles = StyleSheet.create({ options: { gap: spacing.sm } });
