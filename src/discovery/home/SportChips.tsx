import { type SportId } from '@/core/api/records/academy';
import { sports } from '@/core/domain/sports';
import { type Choice, ChoiceRow } from '@/ui/form/ChoiceRow';

type SportChipsProps = { selected?: SportId; onSelect: (sport?: SportId) => void };

const all: Choice<SportId | undefined> = {
  value: undefined,
  label: 'All Sports',
  icon: 'view-grid-outline',
  'aria-label': 'Show all sports',
};

/** A press on the selected sport goes back to all of them. */
export const SportChips = ({ selected, onSelect }: SportChipsProps) => (
  <ChoiceRow
    choices={[
      all,
      ...sports.map(({ id, name, icon }) => ({
        value: id,
        label: name,
        icon,
        'aria-label': id === selected ? `Clear ${name} filter` : `Select ${name}`,
      })),
    ]}
    chosen={selected}
    onChoose={(sport) => onSelect(sport === selected ? undefined : sport)}
  />
);
