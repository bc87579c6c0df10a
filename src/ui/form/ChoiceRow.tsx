import { useEffect, useRef, useState } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';

import { Rail } from '@/ui/card/Rail';
import { spacing } from '@/ui/theme/theme';

import { ChoiceChip, type ChoiceChipProps } from './ChoiceChip';

export type Choice<Value> = Pick<ChoiceChipProps, 'icon' | 'note' | 'aria-label'> & { value: Value; label: string };

type ChoiceRowProps<Value> = Pick<ChoiceChipProps, 'role' | 'compact' | 'disabled'> & {
  choices: readonly Choice<Value>[];
  chosen: Value | undefined;
  /** Also gets the chosen one, when that is pressed again. */
  onChoose: (value: Value) => void;
};

/**
 * Chips in one row that scrolls sideways and keeps the chosen one in view.
 *
 *     <ChoiceRow choices={statusFilters} chosen={status} onChoose={setStatus} />
 */
export function ChoiceRow<Value>({ choices, chosen, onChoose, role, ...looks }: ChoiceRowProps<Value>) {
  const row = useRef<ScrollView>(null);
  const [width, setWidth] = useState(0);
  const [places, setPlaces] = useState<Partial<Record<number, { x: number; width: number }>>>({});
  const place = places[choices.findIndex(({ value }) => value === chosen)];

  useEffect(() => {
    if (place && width > 0) row.current?.scrollTo({ x: Math.max(0, place.x + place.width / 2 - width / 2) });
  }, [place, width]);

  return (
    <Rail
      ref={row}
      role={role && groups[role]}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      contentContainerStyle={styles.chips}
    >
      {choices.map(({ value, label, ...choice }, index) => (
        <View
          // Two batches or two players may have one name.
          key={index}
          onLayout={({ nativeEvent: { layout } }) =>
            setPlaces((known) => ({ ...known, [index]: { x: layout.x, width: layout.width } }))
          }
        >
          <ChoiceChip {...looks} {...choice} role={role} isChosen={value === chosen} onPress={() => onChoose(value)}>
            {label}
          </ChoiceChip>
        </View>
      ))}
    </Rail>
  );
}

const groups = { tab: 'tablist', radio: 'radiogroup', button: undefined, checkbox: undefined } as const;

const styles = StyleSheet.create({ chips: { gap: spacing.sm } });
