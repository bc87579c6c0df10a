import { useRef, useState } from 'react';
import { Keyboard, StyleSheet, useWindowDimensions, View } from 'react-native';

import { countText } from '@/core/format';
import { Pill } from '@/ui/card/Pill';
import { spacing } from '@/ui/theme/theme';

import { LanguageDropdownOverlay } from './LanguageDropdownOverlay';
import { type Anchor, type Surroundings } from './placeChecklist';
import { Selector, SelectorButton, type SelectorProps } from './Selector';

type MultiSelectDropdownSelectorProps = SelectorProps &
  Omit<Surroundings, 'windowHeight'> & { selectedValues: string[]; onChange: (values: string[]) => void };

/** Any number of languages, from a list that floats over the fields. */
export function MultiSelectDropdownSelector({
  options,
  selectedValues,
  onChange,
  topInset,
  bottomObstructionHeight,
  ...label
}: MultiSelectDropdownSelectorProps) {
  const { height } = useWindowDimensions();
  const button = useRef<View>(null);
  const [anchor, setAnchor] = useState<Anchor>();
  const [isOpen, setIsOpen] = useState(false);
  const selected = options.filter(({ value }) => selectedValues.includes(value));

  const open = () => {
    // It would cover the list.
    Keyboard.dismiss();
    button.current?.measureInWindow((x, y, width, buttonHeight) => {
      setAnchor({ x, y, width, height: buttonHeight });
      setIsOpen(true);
    });
  };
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
        onPress={isOpen ? () => setIsOpen(false) : open}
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
        anchor={anchor}
        visible={isOpen}
        options={options}
        selectedValues={selectedValues}
        onToggle={toggle}
        onClose={() => setIsOpen(false)}
        topInset={topInset}
        bottomObstructionHeight={bottomObstructionHeight}
        windowHeight={height}
      />
    </Selector>
  );
}

const styles = StyleSheet.create({ chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm } });
