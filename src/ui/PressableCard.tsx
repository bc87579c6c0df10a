import { type ComponentProps } from 'react';
import { Pressable } from 'react-native';

import { Card } from './Card';

type PressableCardProps = ComponentProps<typeof Card> & {
  /** Where it says something else than the card's texts. */
  'aria-label'?: string;
  onPress: () => void;
  /** Of the card while it is pressed. */
  pressedOpacity?: number;
};

/** A card that is one button. */
export const PressableCard = ({ 'aria-label': label, onPress, pressedOpacity = 0.84, ...card }: PressableCardProps) => (
  <Pressable
    role="button"
    aria-label={label}
    onPress={onPress}
    style={({ pressed }) => pressed && { opacity: pressedOpacity }}
  >
    <Card {...card} />
  </Pressable>
);
