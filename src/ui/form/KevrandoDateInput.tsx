import { type Bounds, type DateRefusal } from './dateDraft';
import { FormField, type FormFieldProps } from './FormField';
import { keepCaret } from './keepCaret';
import { useDateDraft } from './useDateDraft';

type KevrandoDateInputProps = Pick<FormFieldProps, 'label' | 'required' | 'icon' | 'hint'> &
  Bounds & {
    /** "YYYY-MM-DD", or "" for none. */
    value: string;
    /** Gets "" until the date is complete and accepted. */
    onChange: (value: string) => void;
    disabled?: boolean;
    errorMessages?: Partial<Record<DateRefusal, string>>;
    /** What the date is of, where a screen asks for several and says it elsewhere. */
    'aria-label'?: string;
  };

/** A date that the user types as digits. */
export function KevrandoDateInput({
  value,
  onChange,
  minDate,
  maxDate,
  standing,
  disabled,
  errorMessages,
  label,
  'aria-label': spoken = label ?? 'Date',
  ...frame
}: KevrandoDateInputProps) {
  const { text, refusal, type } = useDateDraft({ value, onChange, minDate, maxDate, standing });
  return (
    <FormField
      {...frame}
      label={label}
      aria-label={spoken}
      complaint={refusal && (errorMessages?.[refusal] ?? 'Enter a valid date.')}
      editable={!disabled}
      inputMode="numeric"
      maxLength={14}
      placeholder="DD / MM / YYYY"
      value={text}
      onChange={keepCaret}
      onChangeText={type}
    />
  );
}
