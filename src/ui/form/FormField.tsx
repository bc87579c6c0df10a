import { type ComponentPropsWithoutRef, useId } from 'react';
import { Platform, StyleSheet } from 'react-native';

import { textLooks } from '@/ui/text/textLooks';
import { colors, spacing } from '@/ui/theme/theme';

import { FieldFrame, type FieldFrameProps } from './FieldFrame';
import { useSubmitKey } from './Form';
import { TextInput } from './TextInput';

export type FormFieldProps = ComponentPropsWithoutRef<typeof TextInput> &
  Omit<FieldFrameProps, 'complaintId'> & {
    /** For how many it has room to begin with. It grows with more. */
    lines?: number;
    /** The id of the text that names it, where it has no label of its own. */
    labelledBy?: string;
  };

/**
 * A text that is typed.
 *
 *     <FormField required label="City" icon="city-variant-outline" field={fields.city} />
 */
export function FormField({
  label,
  required,
  labelSlot,
  icon,
  leftSlot,
  rightSlot,
  hint,
  isUnfinished,
  complaint,
  refusals,
  lines = 1,
  labelledBy,
  style,
  ...input
}: FormFieldProps) {
  const multiline = input.multiline ?? lines > 1;
  const complaintId = useId();
  const ownLabelId = useId();
  const labelId = label ? ownLabelId : labelledBy;
  const submitKey = useSubmitKey({ multiline, editable: input.editable });
  return (
    <FieldFrame
      {...{
        label,
        required,
        labelSlot,
        icon,
        leftSlot,
        rightSlot,
        hint,
        isUnfinished,
        complaint,
        refusals,
        complaintId,
        labelId,
      }}
    >
      <TextInput
        aria-label={label}
        // Of a field, Android says the example in place of the label that a browser goes by.
        accessibilityLabelledBy={Platform.OS === 'android' ? labelId : undefined}
        aria-invalid={Boolean(complaint)}
        aria-describedby={complaint && complaintId}
        placeholderTextColor={colors.mutedDark}
        {...submitKey}
        {...input}
        multiline={multiline}
        style={[
          textLooks.entry,
          styles.input,
          multiline ? [styles.lines, { minHeight: lines * textLooks.entry.lineHeight + 30 }] : styles.line,
          rightSlot !== undefined && styles.besideSlot,
          input.editable === false && styles.locked,
          style,
        ]}
      />
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 52,
    paddingHorizontal: spacing.lg,
    paddingVertical: 0,
  },
  line: { height: 52, textAlignVertical: 'center', includeFontPadding: true },
  lines: { paddingVertical: 15, textAlignVertical: 'top' },
  besideSlot: { paddingRight: 0 },
  locked: { color: colors.muted },
});
