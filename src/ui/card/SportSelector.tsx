import { sportKey } from '@/core/domain/sports';
import { ChoiceRow } from '@/ui/form/ChoiceRow';

type SportSelectorProps = {
  sports: string[];
  /** In any of its spellings. */
  selectedSport: string;
  onSelect: (sport: string) => void;
};

export const SportSelector = ({ sports, selectedSport, onSelect }: SportSelectorProps) => (
  <ChoiceRow
    choices={sports.map((sport) => ({
      value: sport,
      label: sport,
      'aria-label': `Show ${sport} batches and plans`,
    }))}
    chosen={sports.find((sport) => sportKey(sport) === sportKey(selectedSport))}
    onChoose={onSelect}
  />
);
