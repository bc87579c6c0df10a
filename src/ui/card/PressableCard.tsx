import { type ComponentProps } from 'react';

import { DimmingPressable } from '@/ui/button/DimmingPressable';

import { Card } from './Card';

type PressableCardProps = ComponentProps<typeof Card> &
  Pick<ComponentProps<typeof DimmingPressable>, 'aria-label' | 'pressedOpacity'> & { onPress: () => void };

/** A card that is one button. */
export const PressableCard = ({ 'aria-label': label, onPress, pressedOpacity = 0.84, ...card }: PressableCardProps) => (
  <DimmingPressable aria-label={label} onPress={onPress} pressedOpacity={pressedOpacity}>
    <Card {...card} />
  </DimmingPressable>
);
