import { StyleSheet, View } from 'react-native';

import { countText } from '@/core/format';
import { Pill } from '@/ui/card/Pill';
import { type Covered } from '@/ui/overlay/placeMenu';
import { useDropdown } from '@/ui/overlay/useDropdown';
import { spacing } from '@/ui/theme/theme';

import { LanguageDropdownOverlay } from './LanguageDropdownOverlay';
import { Selector, SelectorButton, type SelectorProps } from './Selector';

type MultiSelectDropdownSelectorProps = SelectorProps &
  Covered & { selectedValues: string[]; onChange: (values: string[]) => void };

/** Any number of languages, from a list that floats over the fields. */
export function MultiSelectDropdownSelector({
  options,
  selectedValues,
  onChange,
  topInset,
  bottomObstructionHeight,
  ...label
}: MultiSelectDropdownSelectorProps) {
  const { button, isOpen, open, menu } = useDropdown();
  const selected = options.filter(({ value }) => selectedValues.includes(value));

  const toggle = (value: string) => {
    const others = selectedValues.filter((other) => other !== value);
    onChange(others.length < selectedValues.length ? others : [...others, value]);
  };

  return (
    <Selector {...label}>
      <SelectorButton
        ref={button}
        aria-label={`${label.label}. ${selected.map((option) => option.label).join(', ') || 'No languages selected'}`}
        icon="translate"
        isOpen={isOpen}
        isFilled={selected.length > 0}
        onPress={open}
      >
        {selected.length > 0 ? `${countText(selected.length, 'language')} selected` : 'Select languages'}
      </SelectorButton>
      {selected.length > 0 && (
        <View style={styles.chips}>
          {selected.map((option) => (
            <Pill key={option.value} active icon="translate">
              {option.label}
            </Pill>
          ))}
        </View>
      )}
      <LanguageDropdownOverlay
        {...menu}
        options={options}
        selectedValues={selectedValues}
        onToggle={toggle}
        topInset={topInset}
        bottomObstructionHeight={bottomObstructionHeight}
      />
    </Selector>
  );
}

const styles = StyleSheet.create({ chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm } });
