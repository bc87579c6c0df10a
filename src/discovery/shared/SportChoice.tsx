import { type ComponentProps } from 'react';

import { SportSelector } from '@/ui/card/SportSelector';
import { LabelText } from '@/ui/text/LabelText';

/** Absent where an academy offers no more than one sport. */
export const SportChoice = (props: ComponentProps<typeof SportSelector>) =>
  props.sports.length > 1 && (
    <>
      <LabelText>CHOOSE SPORT</LabelText>
      <SportSelector {...props} />
    </>
  );
