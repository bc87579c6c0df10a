/*
 * Lets the owner choose the academy's sports in a grid bound directly to the form's
 * `selectedSportIds`, and marks the first one selected.
 */
import { useField } from '@/core/data/useFields';
import { sports } from '@/core/domain/sports';
import { ChoiceGrid } from '@/ui/form/ChoiceGrid';
import { BodyText } from '@/ui/text/BodyText';
import { HeadingText } from '@/ui/text/HeadingText';

import { type StepProps } from './stepProps';

/**
 * With `['tennis', 'football']` tennis carries the note. With nothing selected `selected[0]` is
 * undefined, matches no id, and no choice is marked.
 */
export function SportsStep({ form: { fields } }: StepProps) {
  const [selected, select] = useField(fields.selectedSportIds);
  return (
    <>
      <HeadingText>Sports offered</HeadingText>
      <BodyText>Select all sports your academy supports. The first selected sport becomes primary for v1.</BodyText>
      <ChoiceGrid
        choices={sports.map(({ id, name, icon }) => ({
          value: id,
          label: name,
          icon,
          note: id === selected[0] ? 'Primary' : undefined,
        }))}
        chosen={selected}
        onChange={select}
      />
    </>
  );
}
