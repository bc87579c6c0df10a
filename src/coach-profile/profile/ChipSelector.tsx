import { ChoiceGrid } from '@/ui/form/ChoiceGrid';

import { Selector, type SelectorProps } from './Selector';

type ChipSelectorProps = SelectorProps & { selectedValues: string[]; onChange: (values: string[]) => void };

/** Any number of a few options, all of them in sight. */
export const ChipSelector = ({ options, selectedValues, onChange, ...label }: ChipSelectorProps) => (
  <Selector {...label}>
    <ChoiceGrid choices={options} chosen={selectedValues} onChange={onChange} />
  </Selector>
);
