/*
 * Renders the age categories, the gender categories where the game format leaves a choice, and a
 * notice with the rules that follow from the format. Age and division are written to the form.
 * What is shown as the division is the result of `divisionOf` for the format and the form's value,
 * and the notice is worded from that same result.
 */
import { StyleSheet, View } from 'react-native';

import { type TournamentType } from '@/core/api/records/tournament';
import { type Fields, useField } from '@/core/data/useFields';
import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { ChipField } from '@/ui/form/ChipField';
import { FieldLabel } from '@/ui/form/FieldLabel';
import { Notice } from '@/ui/form/Notice';
import { Text } from '@/ui/text/Text';
import { colors, radius, spacing } from '@/ui/theme/theme';

import { allowedDivisions, automaticEligibilityText, divisionOf, genderCategoryLabel } from './gameFormats';
import { type TournamentForm } from './tournamentForm';

/**
 * Offered when the catalogue has no categories to give, whether it is missing or its list is
 * empty.
 */
const usualCategories = ['U12', 'U14', 'U16', 'Open'];

type EligibilityFieldsProps = {
  fields: Fields<TournamentForm>;
  type: TournamentType | undefined;
  /** Those of the catalogue. */
  ageCategories: string[] | undefined;
};

export function EligibilityFields({ fields, type, ageCategories }: EligibilityFieldsProps) {
  const [chosenAge, chooseAge] = useField(fields.ageCategory);
  const [chosen, chooseDivision] = useField(fields.division);
  // Chips and notice both use this result instead of `chosen`, so the two can't disagree.
  const division = divisionOf(type, chosen);
  // No format means no divisions. The chips need at least two: with a single one there is nothing
  // to choose, and the row is left out.
  const divisions = type ? allowedDivisions(type) : [];
  return (
    <>
      <View role="radiogroup" aria-label="Age category" style={styles.field}>
        <FieldLabel required>Age category</FieldLabel>
        <View style={styles.tiles}>
          {(ageCategories?.length ? ageCategories : usualCategories).map((age) => (
            <DimmingPressable
              key={age}
              role="radio"
              aria-checked={age === chosenAge}
              onPress={() => chooseAge(age)}
              style={[styles.tile, age === chosenAge && styles.chosen]}
            >
              <Text look="cardTitle" color={age === chosenAge ? 'lime' : 'text'}>
                {age}
              </Text>
            </DimmingPressable>
          ))}
        </View>
      </View>
      {divisions.length > 1 && (
        <ChipField
          required
          label="Gender category"
          choices={divisions.map((value) => ({ value, label: genderCategoryLabel(value) }))}
          chosen={division || undefined}
          onChoose={chooseDivision}
        />
      )}
      <Notice icon="shield-check-outline" title="Format rules">
        {automaticEligibilityText(type, division)}
      </Notice>
    </>
  );
}

/**
 * A basis of 40% puts two tiles in a row, as a third would need 120%, and growing fills the rest.
 * Four categories make two rows of two; a fifth would stretch over a row alone.
 */
const styles = StyleSheet.create({
  field: { gap: spacing.sm },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  tile: {
    flexGrow: 1,
    flexBasis: '40%',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 52,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.sm,
  },
  chosen: { borderColor: colors.lime, backgroundColor: '#4EFF1214' },
});
