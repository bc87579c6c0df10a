import { useState } from 'react';

import { Button } from '@/ui/Button';

import { Sample } from './Sample';

const tones = ['lime', 'white', 'grass', 'outline', 'ghost', 'dark'] as const;

export function ButtonSection() {
  const [presses, setPresses] = useState(0);
  const press = () => setPresses(presses + 1);
  return (
    <>
      <Sample name={`Tones, pressed ${presses} times`}>
        {tones.map((tone) => (
          <Button key={tone} tone={tone} icon="arrow-right" onPress={press}>
            {tone}
          </Button>
        ))}
      </Sample>
      <Sample name="Disabled, loading, both">
        <Button disabled icon="arrow-right" onPress={press}>
          Disabled
        </Button>
        <Button loading icon="arrow-right" onPress={press}>
          Saving
        </Button>
        <Button disabled loading tone="outline" onPress={press}>
          Both
        </Button>
      </Sample>
      <Sample name="A long label">
        <Button icon="check">Confirm the attendance of all players of this batch for today</Button>
      </Sample>
    </>
  );
}
