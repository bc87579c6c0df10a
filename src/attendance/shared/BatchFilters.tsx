import { sportName } from '@/core/domain/sports';
import { ChoiceRow } from '@/ui/form/ChoiceRow';
import { SearchField } from '@/ui/form/SearchField';

import { type BatchFilter } from './batchFilter';

type BatchFiltersProps = {
  /** Of the search field. */
  label: string;
  placeholder?: string;
  clearLabel?: string;
  sports: string[];
  filter: BatchFilter;
  onChange: (filter: BatchFilter) => void;
};

export const BatchFilters = ({ label, placeholder, clearLabel, sports, filter, onChange }: BatchFiltersProps) => (
  <>
    <SearchField
      label={label}
      placeholder={placeholder}
      clearLabel={clearLabel}
      value={filter.search}
      onChange={(search) => onChange({ ...filter, search })}
    />
    <ChoiceRow
      choices={[
        { value: undefined, label: 'All sports' },
        ...sports.map((name) => ({ value: name, label: sportName(name) })),
      ]}
      chosen={filter.sport}
      onChoose={(sport) => onChange({ ...filter, sport })}
    />
  </>
);
