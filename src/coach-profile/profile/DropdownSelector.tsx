import { useState } from 'react';

import { ChoiceList } from '@/ui/overlay/ChoiceList';

import { Selector, SelectorButton, type SelectorProps } from './Selector';

type DropdownSelectorProps = SelectorProps & { value: string; onChange: (value: string) => void };

/** One sport, from a list that opens between this field and the next. */
export function DropdownSelector({ options, value, onChange, ...label }: DropdownSelectorProps) {
  const [isOpen, setIsOpen] = useState(false);
  const chosen = options.find((option) => option.value === value);
  const text = chosen?.label ?? 'Select primary sport';
  return (
    <Selector {...label}>
      <SelectorButton
        aria-label={`${label.label}. ${text}`}
        icon={chosen?.icon ?? 'star-outline'}
        isOpen={isOpen}
        isFilled={Boolean(chosen)}
        onPress={() => setIsOpen(!isOpen)}
      >
        {text}
      </SelectorButton>
      {isOpen && (
        <ChoiceList
          choices={options}
          chosen={[value]}
          onChoose={(sport) => {
            onChange(sport);
            setIsOpen(false);
          }}
        />
      )}
    </Selector>
  );
}
