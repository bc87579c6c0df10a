import { useState } from 'react';

import { KevrandoDateInput } from '@/ui/KevrandoDateInput';

import { Sample } from './Sample';

const today = new Date();

export function FieldSection() {
  const [date, setDate] = useState('');
  return (
    <Sample name={`A day until today: ${date || 'none'}`}>
      <KevrandoDateInput
        value={date}
        onChange={setDate}
        maxDate={today}
        errorMessages={{ afterMax: 'This day is yet to come.' }}
      />
      <KevrandoDateInput disabled value="2024-05-12" onChange={setDate} />
    </Sample>
  );
}
