import { useState } from 'react';

import { FormField } from '@/ui/FormField';
import { KevrandoDateInput } from '@/ui/KevrandoDateInput';

import { Sample } from './Sample';

const today = new Date();

export function FieldSection() {
  const [name, setName] = useState('');
  const [date, setDate] = useState('');
  return (
    <>
      <Sample name="Fields">
        <FormField aria-label="Name" placeholder="Name" value={name} onChangeText={setName} />
        <FormField multiline aria-label="About" placeholder="Several lines" />
        <FormField editable={false} aria-label="Locked" value="Locked" />
      </Sample>
      <Sample name={`A day until today: ${date || 'none'}`}>
        <KevrandoDateInput
          value={date}
          onChange={setDate}
          maxDate={today}
          errorMessages={{ afterMax: 'This day is yet to come.' }}
        />
        <KevrandoDateInput disabled value="2024-05-12" onChange={setDate} />
      </Sample>
    </>
  );
}
