import { Pressable, StyleSheet } from 'react-native';

import { DropdownMenu } from '@/ui/overlay/DropdownMenu';
import { useDropdown } from '@/ui/overlay/useDropdown';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { type Choice } from './ChoiceRow';
import { FieldFrame, type FieldFrameProps } from './FieldFrame';

type SelectFieldProps<Value> = Pick<FieldFrameProps, 'required' | 'icon' | 'hint' | 'complaint' | 'refusals'> & {
  label: string;
  choices: readonly Choice<Value>[];
  chosen: Value | undefined;
  onChoose: (value: Value) => void;
  /** Stands there until something is chosen. */
  placeholder?: string;
  disabled?: boolean;
  /** What its button is called. */
  'aria-label'?: string;
};

/** One of many choices, whose list opens over the fields that follow. */
export function SelectField<Value>({
  label,
  choices,
  chosen,
  onChoose,
  placeholder,
  disabled,
  'aria-label': spoken,
  ...frame
}: SelectFieldProps<Value>) {
  const { button, isOpen, open, close, menu } = useDropdown();
  const choice = choices.find(({ value }) => value === chosen);
  const text = choice?.label ?? placeholder ?? `Select ${label}`;
  return (
    <FieldFrame box={button} label={label} {...frame}>
      <Pressable
        role="button"
        aria-label={spoken ?? `Select ${label.toLowerCase()}`}
        aria-expanded={isOpen}
        aria-valuetext={choice?.label}
        disabled={disabled}
        onPress={open}
        style={styles.value}
      >
        <Text
          look="entry"
          // A word alone gets smaller, and doesn't break.
          numberOfLines={text.includes(' ') ? undefined : 1}
          color={choice && !disabled ? 'text' : 'muted'}
          style={styles.text}
        >
          {text}
        </Text>
        <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={22} color={colors.muted} />
      </Pressable>
      <DropdownMenu
        compact
        aria-label={label}
        closeLabel="Close list"
        choices={choices}
        chosen={[chosen]}
        onChoose={(value) => {
          onChoose(value);
          close();
        }}
        {...menu}
      />
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  value: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    minHeight: 52,
    paddingHorizontal: spacing.lg,
  },
  text: { flex: 1 },
});
