import { EmailField, NameField, PhoneField } from '@/ui/form/contactFields';
import { NewPasswordFields } from '@/ui/form/NewPasswordFields';
import { Notice } from '@/ui/form/Notice';
import { HeadingText } from '@/ui/text/HeadingText';

import { type ApplicationMode, type StepProps } from './stepProps';

const notes: Partial<Record<ApplicationMode, string>> = {
  'existing owner':
    'This academy will be added to your current login. Your account name, email, and mobile number stay unchanged.',
  edit: 'Owner login details are locked after submission. Update academy review details from the next steps.',
};

export function OwnerStep({ mode, form: { fields } }: StepProps) {
  const isNew = mode === 'new login';
  const note = notes[mode];
  return (
    <>
      <HeadingText>Owner account</HeadingText>
      {note && <Notice>{note}</Notice>}
      <NameField label="Owner full name" placeholder="Enter owner name" field={fields.fullName} editable={isNew} />
      <EmailField label="Academy email" placeholder="academy@example.com" field={fields.email} editable={isNew} />
      <PhoneField label="Academy mobile number" field={fields.phone} editable={isNew} />
      {isNew && <NewPasswordFields fields={fields} />}
    </>
  );
}
