import { useState } from 'react';
import { Pressable } from 'react-native';

import { Pill } from '@/ui/card/Pill';
import { StackRow } from '@/ui/card/StackRow';

import { Sample } from './Sample';

export function PillSection() {
  const [choice, setChoice] = useState('Female');
  return (
    <>
      <Sample name="A choice">
        <StackRow role="radiogroup" aria-label="Gender">
          {['Female', 'Male', 'Other'].map((label) => (
            <Pressable key={label} role="radio" aria-checked={label === choice} onPress={() => setChoice(label)}>
              <Pill active={label === choice}>{label}</Pill>
            </Pressable>
          ))}
        </StackRow>
      </Sample>
      <Sample name="With an icon, and a long label">
        <Pill icon="shield-check-outline">Verified</Pill>
        <Pill active icon="shield-check-outline">
          Verified by the academy, the federation and the district sports officer of Pune
        </Pill>
      </Sample>
    </>
  );
}
