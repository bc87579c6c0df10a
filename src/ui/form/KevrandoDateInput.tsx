import { useId } from 'react';
import { StyleSheet, View } from 'react-native';

import { AlertText } from '@/ui/text/AlertText';
import { colors, fonts, radius, spacing } from '@/ui/theme/theme';

import { type DateRefusal } from './dateDraft';
import { keepCaret } from './keepCaret';
import { TextInput } from './TextInput';
import { useDateDraft } from './useDateDraft';

type KevrandoDateInputProps = {
  /** "YYYY-MM-DD", or "" for none. */
  value: string;
  /** Gets "" until the date is complete and accepted. */
  onChange: (value: string) => void;
  /** The days of both count as well. */
  minDate?: Date;
  maxDate?: Date;
  disabled?: boolean;
  errorMessages?: Partial<Record<DateRefusal, string>>;
  /** What the date is of, where a screen asks for several. */
  'aria-label'?: string;
};

/** A date that the user types as digits. */
export function KevrandoDateInput({
  value,
  onChange,
  minDate,
  maxDate,
  disabled,
  errorMessages,
  'aria-label': label = 'Date',
}: KevrandoDateInputProps) {
  const { text, refusal, type } = useDateDraft({ value, onChange, minDate, maxDate });
  const complaintId = useId();

  return (
    <View style={styles.field}>
      <TextInput
        aria-label={label}
        aria-invalid={Boolean(refusal)}
        aria-describedby={refusal && complaintId}
        editable={!disabled}
        inputMode="numeric"
        maxLength={14}
        placeholder="DD / MM / YYYY"
        placeholderTextColor={colors.mutedDark}
        value={text}
        onChange={keepCaret}
        onChangeText={type}
        style={[styles.box, refusal && styles.refused, disabled && styles.disabled]}
      />
      {refusal && (
        <AlertText id={complaintId} aria-live="polite" style={styles.complaint}>
          {errorMessages?.[refusal] ?? 'Enter a valid date.'}
        </AlertText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: spacing.xs },
  box: {
    height: 54,
    paddingHorizontal: spacing.md,
    paddingVertical: 0,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.border,
    borderRadius: radius.sm,
    backgroundColor: colors.backgroundRaised,
    color: colors.text,
    fontFamily: fonts.body,
    fontSize: 15,
    lineHeight: 22,
  },
  refused: { borderColor: colors.danger },
  disabled: { opacity: 0.45 },
  complaint: { color: colors.danger, fontFamily: fonts.body, fontSize: 11, lineHeight: 16 },
});
