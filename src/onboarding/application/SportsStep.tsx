import { StyleSheet, View } from 'react-native';

import { type SportId } from '@/core/api/records/academy';
import { useField } from '@/core/data/useFields';
import { sports } from '@/core/domain/sports';
import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { BodyText } from '@/ui/text/BodyText';
import { HeadingText } from '@/ui/text/HeadingText';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, fonts, spacing } from '@/ui/theme/theme';

import { type StepProps } from './wizardSteps';

export function SportsStep({ form: { fields } }: StepProps) {
  const [selected, select] = useField(fields.selectedSportIds);
  const toggle = (id: SportId) =>
    select(selected.includes(id) ? selected.filter((other) => other !== id) : [...selected, id]);

  return (
    <>
      <HeadingText>Sports offered</HeadingText>
      <BodyText>Select all sports your academy supports. The first selected sport becomes primary for v1.</BodyText>
      <View style={styles.chips}>
        {sports.map(({ id, name, icon }) => {
          const isSelected = selected.includes(id);
          const color = isSelected ? colors.lime : colors.textSoft;
          return (
            <DimmingPressable
              key={id}
              role="checkbox"
              aria-checked={isSelected}
              aria-label={name}
              onPress={() => toggle(id)}
              style={[styles.chip, isSelected && styles.selected]}
            >
              <Icon name={icon} size={18} color={color} />
              <Text style={[styles.name, { color }]}>{name}</Text>
              {id === selected[0] && <Text style={styles.primary}>Primary</Text>}
            </DimmingPressable>
          );
        })}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    minHeight: 44,
    paddingHorizontal: spacing.md,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 999,
    backgroundColor: colors.backgroundRaised,
  },
  selected: { borderColor: colors.lime, backgroundColor: colors.limeMuted },
  name: { fontFamily: fonts.bodyBold, fontSize: 13 },
  primary: {
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 4,
    backgroundColor: colors.lime,
    color: colors.black,
    fontFamily: fonts.heading,
    fontSize: 9,
    overflow: 'hidden',
  },
});
