import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, radius, spacing } from '@/ui/theme/theme';

import { Selector, SelectorButton, type SelectorProps } from './Selector';

type DropdownSelectorProps = SelectorProps & { value: string; onChange: (value: string) => void };

/** One sport, from a list that opens between this field and the next. */
export function DropdownSelector({ options, value, onChange, ...label }: DropdownSelectorProps) {
  const [isOpen, setIsOpen] = useState(false);
  const chosen = options.find((option) => option.value === value);
  const text = chosen?.label ?? 'Select primary sport';
  return (
    <Selector {...label}>
      <SelectorButton
        aria-label={`${label.label}. ${text}`}
        icon={chosen?.icon ?? 'star-outline'}
        isOpen={isOpen}
        isFilled={Boolean(chosen)}
        onPress={() => setIsOpen(!isOpen)}
      >
        {text}
      </SelectorButton>
      {isOpen && (
        <View style={styles.list}>
          {options.map((option) => {
            const isSelected = option === chosen;
            const color = isSelected ? 'lime' : 'text';
            return (
              <DimmingPressable
                key={option.value}
                aria-selected={isSelected}
                onPress={() => {
                  onChange(option.value);
                  setIsOpen(false);
                }}
                style={[styles.option, isSelected && styles.selected]}
              >
                {option.icon && <Icon name={option.icon} size={20} color={colors[color]} />}
                <Text look="entry" color={color} style={styles.label}>
                  {option.label}
                </Text>
                {isSelected && <Icon name="check" size={20} color={colors.lime} />}
              </DimmingPressable>
            );
          })}
        </View>
      )}
    </Selector>
  );
}

const styles = StyleSheet.create({
  list: {
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.md,
    backgroundColor: colors.surfaceSoft,
    overflow: 'hidden',
  },
  option: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 48, paddingHorizontal: spacing.lg },
  selected: { backgroundColor: '#4EFF1214' },
  label: { flex: 1 },
});
