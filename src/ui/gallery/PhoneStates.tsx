import { useState } from 'react';
import { Pressable } from 'react-native';

import { type SimulatedPhone, phone } from '@/platform/simulatedPhone';
import { Pill } from '@/ui/card/Pill';
import { StackRow } from '@/ui/card/StackRow';

type PhoneStatesProps = { states: Record<string, Partial<SimulatedPhone>>; onChoose?: () => void };

/** Puts the simulated phone into one of the given states; the first is the one that it begins in. */
export function PhoneStates({ states, onChoose }: PhoneStatesProps) {
  const [chosen, setChosen] = useState(Object.keys(states)[0]);
  const choose = (name: string) => {
    Object.assign(phone, states[name]);
    setChosen(name);
    onChoose?.();
  };
  return (
    <StackRow style={{ flexWrap: 'wrap' }}>
      {Object.keys(states).map((name) => (
        <Pressable key={name} role="radio" aria-checked={name === chosen} onPress={() => choose(name)}>
          <Pill active={name === chosen}>{name}</Pill>
        </Pressable>
      ))}
    </StackRow>
  );
}
