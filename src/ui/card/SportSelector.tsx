import { Pressable, ScrollView, StyleSheet } from 'react-native';

import { sportKey } from '@/core/domain/sports';
import { Text } from '@/ui/text/Text';
import { colors, fonts, spacing } from '@/ui/theme/theme';

type SportSelectorProps = {
  sports: string[];
  /** In any of its spellings. */
  selectedSport: string;
  onSelect: (sport: string) => void;
};

export const SportSelector = ({ sports, selectedSport, onSelect }: SportSelectorProps) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    style={styles.selector}
    contentContainerStyle={styles.row}
  >
    {sports.map((sport) => {
      const isSelected = sportKey(sport) === sportKey(selectedSport);
      return (
        <Pressable
          key={sportKey(sport)}
          role="button"
          aria-label={`Show ${sport} batches and plans`}
          aria-selected={isSelected}
          onPress={() => onSelect(sport)}
          style={[styles.chip, isSelected && styles.selected]}
        >
          <Text style={[styles.label, isSelected && styles.selectedLabel]}>{sport}</Text>
        </Pressable>
      );
    })}
  </ScrollView>
);

const styles = StyleSheet.create({
  selector: { flexGrow: 0 },
  row: { gap: spacing.md, paddingRight: spacing.md },
  chip: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 80,
    minHeight: 40,
    paddingHorizontal: spacing.lg,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.border,
    borderRadius: 10,
    backgroundColor: colors.surface,
  },
  selected: { borderColor: colors.lime, backgroundColor: colors.lime },
  label: {
    color: colors.textSoft,
    fontFamily: fonts.bodyExtraBold,
    fontSize: 11,
    letterSpacing: 0.5,
    textTransform: 'uppercase',
  },
  selectedLabel: { color: colors.black },
});
