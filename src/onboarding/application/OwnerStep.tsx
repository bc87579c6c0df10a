import { EmailField, NameField, PhoneField } from '@/ui/form/contactFields';
import { NewPasswordFields } from '@/ui/form/NewPasswordFields';
import { Notice } from '@/ui/form/Notice';
import { HeadingText } from '@/ui/text/HeadingText';

import { type ApplicationMode } from './academyForm';
import { type AcademyFormState } from './useAcademyForm';

const notes: Partial<Record<ApplicationMode, string>> = {
  'existing owner':
    'This academy will be added to your current login. Your account name, email, and mobile number stay unchanged.',
  edit: 'Owner login details are locked after submission. Update academy review details from the next steps.',
};

export function OwnerStep({ mode, state }: { mode: ApplicationMode; state: AcademyFormState }) {
  const { form, change, field } = state;
  const isNew = mode === 'new login';
  const note = notes[mode];
  return (
    <>
      <HeadingText>Owner account</HeadingText>
      {note && <Notice>{note}</Notice>}
      <NameField label="Owner full name" placeholder="Enter owner name" {...field('fullName')} editable={isNew} />
      <EmailField label="Academy email" placeholder="academy@example.com" {...field('email')} editable={isNew} />
      <PhoneField label="Academy mobile number" {...field('phone')} editable={isNew} />
      {isNew && <NewPasswordFields values={form} change={change} field={field} />}
    </>
  );
}
