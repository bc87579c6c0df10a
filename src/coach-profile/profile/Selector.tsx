/*
 * Provides two pieces for inputs that pick from options: a labelled group around any picker, and a
 * button that shows the present choice and whether its list is open. Neither keeps state: the
 * caller decides what is open and what is chosen, and hears of a press through onPress.
 */
import { type ReactNode, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { type Choice } from '@/ui/form/ChoiceRow';
import { FieldLabel } from '@/ui/form/FieldLabel';
import { Icon, type IconName } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, radius, spacing } from '@/ui/theme/theme';

/**
 * Selector itself takes only the label and the icon; the options are for components that build on
 * these props, such as ChipSelector.
 */
export type SelectorProps = {
  label: string;
  icon: IconName;
  options: Choice<string>[];
};

/** What is chosen in one way or another, under its name. */
export const Selector = ({
  label,
  icon,
  children,
}: Pick<SelectorProps, 'label' | 'icon'> & { children: ReactNode }) => (
  <View role="group" aria-label={label} style={styles.field}>
    <View style={styles.label}>
      <Icon name={icon} size={16} color={colors.lime} />
      <FieldLabel>{label}</FieldLabel>
    </View>
    {children}
  </View>
);

type SelectorButtonProps = {
  /**
   * Lands on the bordered frame and not on the pressable inside, so measuring it includes the
   * border.
   */
  ref?: Ref<View>;
  'aria-label': string;
  icon: IconName;
  /**
   * Drives the lime border, the direction of the chevron and aria-expanded together.
   */
  isOpen: boolean;
  /** Something is chosen, and not only to be chosen. */
  isFilled: boolean;
  onPress: () => void;
  /**
   * A plain string, either the choice or a hint; the text alone doesn't tell which, so isFilled
   * has to match it.
   */
  children: string;
};

/** Shows the choice, and opens the list of the others. */
export const SelectorButton = ({ ref, icon, isOpen, isFilled, children, ...button }: SelectorButtonProps) => (
  <View ref={ref} style={[styles.frame, isOpen && styles.open]}>
    <DimmingPressable {...button} aria-expanded={isOpen} style={styles.button}>
      <Icon name={icon} size={20} color={isFilled ? colors.lime : colors.muted} />
      <Text look="entry" color={isFilled ? 'text' : 'muted'} style={styles.text}>
        {children}
      </Text>
      <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={22} color={colors.muted} />
    </DimmingPressable>
  </View>
);

const styles = StyleSheet.create({
  field: { gap: spacing.sm },
  label: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  frame: {
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.md,
    backgroundColor: colors.backgroundRaised,
  },
  open: { borderColor: colors.lime },
  button: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 52, paddingHorizontal: spacing.lg },
  text: { flex: 1 },
});
