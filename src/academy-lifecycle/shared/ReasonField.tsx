import { type ComponentProps } from 'react';

import { type Field, useField } from '@/core/data/useFields';
import { FormField } from '@/ui/form/FormField';
import { Text } from '@/ui/text/Text';

import { LEAST_REASON } from './leastReason';

type ReasonFieldProps = Pick<ComponentProps<typeof FormField>, 'label' | 'placeholder' | 'lines'> & {
  field: Field<string>;
};

/** Why an owner takes a grave step, which needs more than a word. */
export function ReasonField({ field, ...texts }: ReasonFieldProps) {
  const [reason] = useField(field);
  const { length } = reason.trim();
  const isShort = length > 0 && length < LEAST_REASON;
  return (
    <>
      <FormField
        {...texts}
        accessibilityHint={`Enter at least ${LEAST_REASON} characters`}
        autoCapitalize="sentences"
        isUnfinished={isShort}
        field={field}
      />
      <Text look="caption" color={isShort ? 'warning' : undefined}>
        {length < LEAST_REASON
          ? `Minimum ${LEAST_REASON} characters · ${length}/${LEAST_REASON}`
          : `${length} characters entered`}
      </Text>
    </>
  );
}
