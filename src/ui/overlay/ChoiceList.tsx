import { StyleSheet, View } from 'react-native';

import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { type Choice } from '@/ui/form/ChoiceRow';
import { useRevealAtStart } from '@/ui/screen/RevealingScrollView';
import { Icon, type IconName } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, radius, spacing } from '@/ui/theme/theme';

import { ROW } from './placeMenu';

export type ChoiceListProps<Value> = {
  choices: readonly Pick<Choice<Value>, 'value' | 'label' | 'icon'>[];
  chosen: readonly (Value | undefined)[];
  /** Also gets a chosen one, when that is pressed again. */
  onChoose: (value: Value) => void;
  /** Those of which any number may be chosen are checkboxes. */
  role?: 'button' | 'checkbox';
  /** At the end of the others, where the chosen one has its tick. */
  otherIcon?: IconName;
  /** Without the tick, which may take the room of a word in a list as wide as half a form. */
  compact?: boolean;
  /** For a list that scrolls by itself: it begins where the chosen one is in sight. */
  opensAtChosen?: boolean;
};

/** What choices stand on, wherever they are. */
export const choiceFrame = {
  borderWidth: 1,
  borderColor: colors.border,
  borderRadius: radius.md,
  backgroundColor: colors.surfaceSoft,
};

/**
 * Choices one below the other, in a sheet or among the fields of a form.
 *
 *     <ChoiceList choices={months} chosen={[month]} onChoose={setMonth} />
 */
export const ChoiceList = <Value,>(list: ChoiceListProps<Value>) => (
  <View style={[choiceFrame, styles.list]}>
    <ChoiceLines {...list} />
  </View>
);

/** Those of a list whose frame scrolls. */
export function ChoiceLines<Value>({
  choices,
  chosen,
  onChoose,
  role,
  otherIcon,
  compact,
  opensAtChosen,
}: ChoiceListProps<Value>) {
  const start = useRevealAtStart();
  return choices.map(({ value, label, icon }, index) => {
    const isChosen = chosen.includes(value);
    const isBox = role === 'checkbox';
    const isFilled = isChosen && !isBox;
    const accent = isFilled ? colors.black : colors.lime;
    const box = isChosen ? 'checkbox-marked' : 'checkbox-blank-outline';
    const tick = isChosen ? 'check' : otherIcon;
    const sign = isBox ? box : !compact && tick;
    return (
      <DimmingPressable
        // Two may have one name.
        key={index}
        ref={opensAtChosen && isFilled ? start : undefined}
        role={role}
        {...(isBox ? { 'aria-checked': isChosen } : { 'aria-selected': isChosen })}
        onPress={() => onChoose(value)}
        style={[styles.line, index > 0 && styles.divided, isChosen && (isBox ? styles.ticked : styles.filled)]}
      >
        {icon && <Icon name={icon} size={20} color={accent} />}
        <Text look="entry" color={isFilled ? 'black' : 'text'} style={styles.label}>
          {label}
        </Text>
        {sign && <Icon name={sign} size={20} color={isChosen ? accent : colors.muted} />}
      </DimmingPressable>
    );
  });
}

const styles = StyleSheet.create({
  list: { overflow: 'hidden' },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: ROW,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.xs,
  },
  divided: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.border },
  filled: { backgroundColor: colors.lime },
  ticked: { backgroundColor: '#4EFF1214' },
  // Two lines are no higher than `ROW`.
  label: { flex: 1, lineHeight: 18 },
});
