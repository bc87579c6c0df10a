import { StyleSheet, View } from 'react-native';

import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

import { ChoiceChip } from './ChoiceChip';
import { type Choice } from './ChoiceRow';
import { type FieldFrameProps } from './FieldFrame';
import { FieldLabel } from './FieldLabel';

type ChipFieldProps<Value> = Pick<FieldFrameProps, 'required' | 'hint'> & {
  label: string;
  choices: readonly Choice<Value>[];
  chosen: Value | undefined;
  onChoose: (value: Value) => void;
};

/** One of a few choices, all of them in sight. */
export const ChipField = <Value,>({ label, required, hint, choices, chosen, onChoose }: ChipFieldProps<Value>) => (
  <View role="group" aria-label={label} style={styles.field}>
    <FieldLabel required={required}>{label}</FieldLabel>
    <View style={styles.chips}>
      {choices.map(({ value, label: name, ...choice }, index) => (
        <ChoiceChip key={index} {...choice} isChosen={value === chosen} onPress={() => onChoose(value)}>
          {name}
        </ChoiceChip>
      ))}
    </View>
    {hint && <Text look="caption">{hint}</Text>}
  </View>
);

const styles = StyleSheet.create({
  field: { gap: spacing.sm },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
