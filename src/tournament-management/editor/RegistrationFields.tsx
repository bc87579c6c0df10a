import { addDays, parseIsoDate } from '@/core/calendar';
import { type Field, type Fields, useField } from '@/core/data/useFields';
import { useToday } from '@/core/data/useTime';
import { FormField } from '@/ui/form/FormField';
import { KevrandoDateInput } from '@/ui/form/KevrandoDateInput';

import { type TournamentForm } from './tournamentForm';

export function RegistrationFields({ fields }: { fields: Fields<TournamentForm> }) {
  const today = useToday();
  const tomorrow = addDays(today, 1);
  return (
    <>
      <FormField required label="Entry fee (INR)" placeholder="0.00" inputMode="decimal" field={fields.fee} />
      <FormField required label="Maximum entries" placeholder="32" inputMode="numeric" field={fields.capacity} />
      <DayField label="Registration open date" earliest={today} field={fields.opensOn} />
      <DayField label="Registration deadline" earliest={tomorrow} field={fields.closesOn} />
      <DayField label="Tournament start date" earliest={tomorrow} field={fields.startsOn} />
      <DayField label="Tournament end date" earliest={tomorrow} field={fields.endsOn} />
    </>
  );
}

function DayField({ label, earliest, field }: { label: string; earliest: string; field: Field<string> }) {
  const [day, setDay] = useField(field);
  return <KevrandoDateInput required label={label} minDate={parseIsoDate(earliest)} value={day} onChange={setDay} />;
}
