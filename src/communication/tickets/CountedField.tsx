import { type ComponentProps, useState } from 'react';

import { type Field, useField } from '@/core/data/useFields';
import { FormField } from '@/ui/form/FormField';
import { Text } from '@/ui/text/Text';

type CountedFieldProps = ComponentProps<typeof FormField> & {
  field: Field<string>;
  least: number;
  most: number;
  /** From this length on it says how much room is left. */
  countsFrom: number;
};

/** A text of a length between two limits. */
export function CountedField({ field, least, most, countsFrom, ...input }: CountedFieldProps) {
  const [value] = useField(field);
  const [wasLeft, setWasLeft] = useState(false);
  const isTooShort = value.trim().length < least;
  return (
    <FormField
      {...input}
      field={field}
      maxLength={most}
      onBlur={() => setWasLeft(true)}
      complaint={wasLeft && isTooShort ? `Use at least ${least} characters.` : undefined}
      labelSlot={<Text look="caption">{value.length < countsFrom ? 'REQUIRED' : `${value.length}/${most}`}</Text>}
    />
  );
}
