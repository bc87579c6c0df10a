import { type ComponentProps } from 'react';

import { LabelText } from '@/ui/LabelText';
import { SportSelector } from '@/ui/SportSelector';

/** Absent where an academy offers no more than one sport. */
export const SportChoice = (props: ComponentProps<typeof SportSelector>) =>
  props.sports.length > 1 && (
    <>
      <LabelText>CHOOSE SPORT</LabelText>
      <SportSelector {...props} />
    </>
  );
