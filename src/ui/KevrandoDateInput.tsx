import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type DateRefusal, digitsOf, displayDraft, draftFrom, judgeDraft } from './dateDraft';
import { Text } from './Text';
import { TextInput } from './TextInput';
import { colors, fonts, radius, spacing } from './theme';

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
  accessibilityLabel?: string;
};

/** A date that the user types as digits. */
export function KevrandoDateInput({
  value,
  onChange,
  minDate,
  maxDate,
  disabled,
  errorMessages,
  accessibilityLabel = 'Date',
}: KevrandoDateInputProps) {
  const [digits, setDigits] = useState(() => draftFrom(value));
  const [emitted, setEmitted] = useState(value);
  const [seen, setSeen] = useState(value);
  if (value !== seen) {
    setSeen(value);
    // The screen's echo of what was typed leaves the typing alone; a value of its own replaces it.
    if (value !== emitted) {
      setDigits(draftFrom(value));
      setEmitted(value);
    }
  }

  const bounds = { minDate, maxDate };
  const { refusal } = judgeDraft(digits, bounds);

  const type = (text: string) => {
    const typed = digitsOf(text);
    const date = judgeDraft(typed, bounds).value ?? '';
    setDigits(typed);
    setEmitted(date);
    onChange(date);
  };

  return (
    <View style={styles.field}>
      <TextInput
        aria-label={accessibilityLabel}
        aria-invalid={Boolean(refusal)}
        editable={!disabled}
        inputMode="numeric"
        maxLength={14}
        placeholder="DD / MM / YYYY"
        placeholderTextColor={colors.mutedDark}
        value={displayDraft(digits)}
        onChangeText={type}
        style={[styles.box, refusal && styles.refused, disabled && styles.disabled]}
      />
      {refusal && (
        <Text role="alert" style={styles.complaint}>
          {errorMessages?.[refusal] ?? 'Enter a valid date.'}
        </Text>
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
