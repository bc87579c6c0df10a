import { StyleSheet } from 'react-native';

import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { Icon, type IconName } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

export type ChoiceChipProps = {
  /** The label, shown in capitals. */
  children: string;
  isChosen: boolean;
  onPress: () => void;
  icon?: IconName;
  /** Stands after the label: how many there are of it, if any, as far as 99. A text stands as it is. */
  note?: number | string;
  /** One of several that may be chosen together is a checkbox. */
  role?: 'button' | 'tab' | 'radio' | 'checkbox';
  /** For one that opens a menu: whether that is open. */
  isOpen?: boolean;
  /** Narrower, as for the days of a week. */
  compact?: boolean;
  disabled?: boolean;
  'aria-label'?: string;
};

/** One of the choices that stand side by side. */
export function ChoiceChip({
  children,
  isChosen,
  onPress,
  icon,
  note,
  role = 'button',
  isOpen,
  compact,
  disabled,
  'aria-label': label,
}: ChoiceChipProps) {
  const color = isChosen ? 'black' : 'textSoft';
  const state = role === 'checkbox' || role === 'radio' ? { 'aria-checked': isChosen } : { 'aria-selected': isChosen };
  return (
    <DimmingPressable
      role={role}
      aria-label={label}
      {...state}
      aria-expanded={isOpen}
      disabled={disabled}
      hitSlop={2}
      onPress={onPress}
      style={[styles.chip, compact && styles.compact, isChosen && styles.chosen, disabled && styles.disabled]}
    >
      {icon && <Icon name={icon} size={17} color={colors[color]} />}
      <Text look="chip" color={color} style={styles.label}>
        {children}
      </Text>
      {note ? (
        <Text look="chip" color={isChosen ? 'black' : 'lime'} style={isChosen && styles.note}>
          {typeof note === 'number' && note > 99 ? '99+' : note}
        </Text>
      ) : null}
      {isOpen !== undefined && <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={17} color={colors[color]} />}
    </DimmingPressable>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    // A long choice takes more lines, not more than the screen.
    flexShrink: 1,
    minWidth: 80,
    minHeight: 40,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.sm,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.border,
    borderRadius: 10,
    backgroundColor: colors.surface,
  },
  label: { flexShrink: 1 },
  compact: { minWidth: 54, paddingHorizontal: spacing.md },
  chosen: { borderColor: colors.lime, backgroundColor: colors.lime },
  note: { opacity: 0.65 },
  disabled: { opacity: 0.6 },
});
