/*
 * Offers chips for the state of the plans, and one more that unfolds a second row with the sports.
 * The chosen state and sport belong to the parent and come back through the callbacks; only
 * whether the menu is open is kept here.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type SportId } from '@/core/api/records/academy';
import { sports } from '@/core/domain/sports';
import { useOpening } from '@/core/navigation/useOpening';
import { ChoiceChip } from '@/ui/form/ChoiceChip';
import { spacing } from '@/ui/theme/theme';

import { type PlanFilter } from './myPlans';

/**
 * The literal types that "as const" keeps let each value be passed to onFilter as a PlanFilter.
 */
const filters = [
  { value: 'active', label: 'Active' },
  { value: 'pending', label: 'Pending' },
  { value: 'history', label: 'History' },
] as const;

type PlanFiltersProps = {
  filter: PlanFilter;
  onFilter: (filter: PlanFilter) => void;
  /** None stands for all of them. */
  sport?: SportId;
  /**
   * Called with undefined when the user goes back to all sports.
   */
  onSport: (sport?: SportId) => void;
};

export function PlanFilters({ filter, onFilter, sport, onSport }: PlanFiltersProps) {
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  // A menu that was left open does not greet the user at the next opening.
  useOpening(() => setIsMenuOpen(false));
  // Undefined if no sport is chosen. The menu's chip then has no icon and reads "All sports".
  const chosen = sports.find(({ id }) => id === sport);
  // Returns a press handler and does not act by itself. The state chips use it as well, so
  // choosing "Pending" also folds an open sport menu.
  const closeAnd = (act: () => void) => () => {
    setIsMenuOpen(false);
    act();
  };
  return (
    <>
      <View style={styles.chips}>
        {filters.map(({ value, label }) => (
          <ChoiceChip compact key={value} isChosen={value === filter} onPress={closeAnd(() => onFilter(value))}>
            {label}
          </ChoiceChip>
        ))}
        <ChoiceChip
          compact
          aria-label="Filter plans by sport"
          icon={chosen?.icon}
          isChosen={false}
          isOpen={isMenuOpen}
          onPress={() => setIsMenuOpen(!isMenuOpen)}
        >
          {chosen?.name ?? 'All sports'}
        </ChoiceChip>
      </View>
      {isMenuOpen && (
        <View style={styles.chips}>
          <ChoiceChip
            compact
            icon="apps"
            aria-label="Show all sports"
            isChosen={!sport}
            onPress={closeAnd(() => onSport(undefined))}
          >
            All sports
          </ChoiceChip>
          {sports.map(({ id, name, icon }) => (
            <ChoiceChip
              compact
              key={id}
              icon={icon}
              aria-label={`Show ${name} plans`}
              isChosen={id === sport}
              onPress={closeAnd(() => onSport(id))}
            >
              {name}
            </ChoiceChip>
          ))}
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({ chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm } });
