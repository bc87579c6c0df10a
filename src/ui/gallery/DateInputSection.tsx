import { useState } from 'react';

import { futureIso, parseIsoDate } from '@/core/calendar';
import { KevrandoDateInput } from '@/ui/form/KevrandoDateInput';

import { Sample } from './Sample';

const today = new Date();
const soon = parseIsoDate(futureIso(7));

export function DateInputSection() {
  const [date, setDate] = useState('');
  const [birth, setBirth] = useState('2024-02-29');
  return (
    <>
      <Sample name={`Any day: ${date || 'none'}`}>
        <KevrandoDateInput value={date} onChange={setDate} />
      </Sample>
      <Sample name={`No later than today, with a reason of its own: ${birth || 'none'}`}>
        <KevrandoDateInput
          aria-label="Date of birth"
          value={birth}
          onChange={setBirth}
          maxDate={today}
          errorMessages={{ afterMax: 'Date of birth cannot be in the future.' }}
        />
      </Sample>
      <Sample name="Refused, disabled">
        <KevrandoDateInput aria-label="Start" value="2024-05-12" onChange={setDate} minDate={today} maxDate={soon} />
        <KevrandoDateInput aria-label="End" disabled value="2024-05-12" onChange={setDate} />
      </Sample>
    </>
  );
}
