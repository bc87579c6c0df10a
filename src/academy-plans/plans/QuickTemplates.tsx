/*
 * Offers ready-made plans in a row, and marks the one that fills the form. The mark is read from a
 * field of the editor and not kept here, so it follows the form when something else changes that
 * field. A press passes on the whole template and leaves it to the parent to fill in the values.
 */
import { StyleSheet, View } from 'react-native';

import { type Field, useField } from '@/core/data/useFields';
import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { StackRow } from '@/ui/card/StackRow';
import { HeadingText } from '@/ui/text/HeadingText';
import { Text } from '@/ui/text/Text';
import { colors, radius, spacing } from '@/ui/theme/theme';

import { type PlanQuickTemplate, quickTemplates } from './planForm';

type QuickTemplatesProps = {
  /** The label of the one that fills the form. */
  field: Field<string | undefined>;
  /**
   * Gets the template itself and not its label, so the receiver need not look it up.
   */
  onPress: (template: PlanQuickTemplate) => void;
};

export function QuickTemplates({ field, onPress }: QuickTemplatesProps) {
  const [active] = useField(field);
  return (
    <View style={styles.section}>
      <HeadingText look="label">Quick Templates</HeadingText>
      <StackRow style={styles.row}>
        {quickTemplates.map((template) => {
          const { label, subtitle } = template;
          // The label is both the React key and what the field is compared with, so no two
          // templates may share one. While the field is undefined, none is marked.
          const isActive = label === active;
          return (
            <DimmingPressable
              key={label}
              aria-selected={isActive}
              onPress={() => onPress(template)}
              style={[styles.card, isActive && styles.active]}
            >
              <Text look="cardTitle" numberOfLines={1} color={isActive ? 'lime' : 'text'}>
                {label}
              </Text>
              <Text look="caption" numberOfLines={1}>
                {subtitle}
              </Text>
            </DimmingPressable>
          );
        })}
      </StackRow>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: spacing.sm },
  row: { gap: spacing.sm },
  card: {
    flex: 1,
    gap: 2,
    justifyContent: 'center',
    minHeight: 60,
    padding: spacing.sm,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.sm,
    backgroundColor: colors.card,
  },
  active: { borderColor: colors.lime, backgroundColor: colors.surfaceSoft },
});
