import { StyleSheet, View } from 'react-native';

import { spacing } from '@/ui/theme/theme';

import { ChoiceChip, type ChoiceChipProps } from './ChoiceChip';
import { type Choice } from './ChoiceRow';

type ChoiceGridProps<Value> = Pick<ChoiceChipProps, 'compact' | 'disabled'> & {
  choices: readonly Choice<Value>[];
  /** In the order in which they were chosen. */
  chosen: readonly Value[];
  onChange: (chosen: Value[]) => void;
};

/** Chips of which any number may be chosen. */
export const ChoiceGrid = <Value,>({ choices, chosen, onChange, ...looks }: ChoiceGridProps<Value>) => (
  <View style={styles.grid}>
    {choices.map(({ value, label, ...choice }, index) => {
      const isChosen = chosen.includes(value);
      const others = chosen.filter((other) => other !== value);
      return (
        <ChoiceChip
          key={index}
          {...looks}
          {...choice}
          role="checkbox"
          isChosen={isChosen}
          onPress={() => onChange(isChosen ? others : [...chosen, value])}
        >
          {label}
        </ChoiceChip>
      );
    })}
  </View>
);

const styles = StyleSheet.create({ grid: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm } });
