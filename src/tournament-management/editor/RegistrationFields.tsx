/*
 * Renders the entry fee, the maximum entries and the four dates of a tournament, each bound to its
 * own form field. The earliest days are worked out from today, and the stored dates go along as
 * `standing`. How the four dates lie to each other is not compared here.
 */
import { addDays, parseIsoDate } from '@/core/calendar';
import { type Field, type Fields, useField } from '@/core/data/useFields';
import { useToday } from '@/core/data/useTime';
import { FormField } from '@/ui/form/FormField';
import { KevrandoDateInput } from '@/ui/form/KevrandoDateInput';

import { type TournamentFields, type TournamentForm } from './tournamentForm';

type RegistrationFieldsProps = { fields: Fields<TournamentForm>; stored: TournamentFields | undefined };

export function RegistrationFields({ fields, stored }: RegistrationFieldsProps) {
  const today = useToday();
  // Registration may open today, but its deadline, the start and the end begin a day later: on 30
  // June they are offered from 1 July.
  const tomorrow = addDays(today, 1);
  return (
    <>
      <FormField required label="Entry fee (INR)" placeholder="0.00" inputMode="decimal" field={fields.fee} />
      <FormField required label="Maximum entries" placeholder="32" inputMode="numeric" field={fields.capacity} />
      <DayField label="Registration open date" earliest={today} standing={stored?.opensOn} field={fields.opensOn} />
      <DayField label="Registration deadline" earliest={tomorrow} standing={stored?.closesOn} field={fields.closesOn} />
      <DayField label="Tournament start date" earliest={tomorrow} standing={stored?.startsOn} field={fields.startsOn} />
      <DayField label="Tournament end date" earliest={tomorrow} standing={stored?.endsOn} field={fields.endsOn} />
    </>
  );
}

type DayFieldProps = { label: string; earliest: string; standing: string | undefined; field: Field<string> };

function DayField({ earliest, field, ...props }: DayFieldProps) {
  // The form keeps the day as a string; only the minimum is parsed for the input.
  const [day, setDay] = useField(field);
  return <KevrandoDateInput {...props} required minDate={parseIsoDate(earliest)} value={day} onChange={setDay} />;
}
