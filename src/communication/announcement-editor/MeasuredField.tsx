/*
 * Puts a character count under a text field. Both parts get the same props and read the same
 * `field`, so the parent never has to pass the current text.
 */
import { type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { type Field, useField } from '@/core/data/useFields';
import { FormField } from '@/ui/form/FormField';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

type MeasuredFieldProps = ComponentProps<typeof FormField> & { field: Field<string>; maxLength: number };

/** Says below how much of its room is taken. */
export const MeasuredField = (input: MeasuredFieldProps) => (
  <View style={styles.field}>
    <FormField {...input} />
    <CharacterCount {...input} />
  </View>
);

/**
 * `length` counts UTF-16 units, so an emoji often takes two or more. Spaces at the ends count as
 * well: ' Rain ' is 6.
 */
const CharacterCount = ({ field, maxLength }: MeasuredFieldProps) => (
  <Text look="caption" style={styles.count}>{`${useField(field)[0].length}/${maxLength}`}</Text>
);

const styles = StyleSheet.create({ field: { gap: spacing.xs }, count: { textAlign: 'right' } });
