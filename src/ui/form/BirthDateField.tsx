import { type Field } from '@/core/data/useFields';

import { formatDateInput } from './dateDraft';
import { FormField } from './FormField';
import { keepCaret } from './keepCaret';

type BirthDateFieldProps = { field: Field<string>; hint: string };

/** A date of birth as "YYYY-MM-DD": the user types its digits alone. */
export const BirthDateField = ({ field, hint }: BirthDateFieldProps) => (
  <FormField
    required
    label="Date of birth"
    icon="calendar-outline"
    placeholder="YYYY-MM-DD"
    hint={hint}
    keyboardType="number-pad"
    field={field}
    onChange={keepCaret}
    onChangeText={(text) => field.write(formatDateInput(text))}
  />
);
