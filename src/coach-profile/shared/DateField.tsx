/*
 * Lets a month and a year be chosen in two separate pickers that write to one field. Each
 * SelectButton keeps track of whether its own modal is open. A choice travels from the modal
 * through onSelect to DateField, which copies the date and replaces one part of it, so the field
 * can hold a month before it has a year, or the other way round.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type Field, useField } from '@/core/data/useFields';
import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { FieldFrame } from '@/ui/form/FieldFrame';
import { FieldLabel } from '@/ui/form/FieldLabel';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { monthOptions, type MonthYear, yearOptions } from './months';
import { OptionPickerModal, type PickerOption } from './OptionPickerModal';

type DateFieldProps = {
  label: string;
  required?: boolean;
  field: Field<MonthYear>;
  /** How far beyond this year it may lie. */
  yearsAhead: number;
};

/** A month, chosen by its name and its year. */
export function DateField({ label, required, field, yearsAhead }: DateFieldProps) {
  const [date, setDate] = useField(field);
  // Built once for as long as the field is mounted, so a later change of yearsAhead doesn't alter
  // the list.
  const [years] = useState(() => yearOptions(yearsAhead));
  return (
    <View role="group" aria-label={label} style={styles.field}>
      <FieldLabel required={required}>{label}</FieldLabel>
      <View style={styles.parts}>
        <SelectButton
          label="Month"
          of={label}
          options={monthOptions}
          value={date.month}
          onSelect={(month) => setDate({ ...date, month })}
        />
        <SelectButton
          label="Year"
          of={label}
          options={years}
          value={date.year}
          onSelect={(year) => setDate({ ...date, year })}
        />
      </View>
    </View>
  );
}

type SelectButtonProps = {
  /** Stands there until something is chosen. */
  label: string;
  /**
   * The label of the whole field, read out before the part, as in "Start date, month", so that two
   * dates on one screen can be told apart.
   */
  of: string;
  options: PickerOption[];
  /**
   * Matched against the values of the options, not their labels. If it is empty and no option
   * matches, the button falls back to its own label in the muted colour.
   */
  value: string;
  /**
   * Gets the value of the option; closing the modal is not its task, as OptionPickerModal calls
   * onClose itself.
   */
  onSelect: (value: string) => void;
};

function SelectButton({ label, of, options, value, onSelect }: SelectButtonProps) {
  const [isOpen, setIsOpen] = useState(false);
  // A year from before the list is shown, too.
  const chosen = options.find((option) => option.value === value)?.label ?? value;
  return (
    <View style={styles.part}>
      <FieldFrame>
        <DimmingPressable
          aria-label={`${of}, ${label.toLowerCase()}`}
          aria-valuetext={chosen}
          onPress={() => setIsOpen(true)}
          style={styles.button}
        >
          <Text look="entry" numberOfLines={1} color={chosen ? 'text' : 'muted'} style={styles.text}>
            {chosen || label}
          </Text>
          <Icon name="calendar-month" size={20} color={colors.muted} />
        </DimmingPressable>
      </FieldFrame>
      <OptionPickerModal
        title={`Select ${label.toLowerCase()}`}
        visible={isOpen}
        options={options}
        selectedValue={value}
        onClose={() => setIsOpen(false)}
        onSelect={onSelect}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: spacing.sm },
  parts: { flexDirection: 'row', gap: spacing.md },
  part: { flex: 1 },
  button: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.sm, paddingHorizontal: spacing.lg },
  text: { flex: 1 },
});
