import { useState } from 'react';

import { type PlayerGender } from '@/core/api/records/player';
import { useFields } from '@/core/data/useFields';
import { Button } from '@/ui/button/Button';
import { CheckRow } from '@/ui/form/CheckRow';
import { EmailField, NameField, PhoneField } from '@/ui/form/contactFields';
import { FormCard } from '@/ui/form/FormCard';
import { FormError } from '@/ui/form/FormError';
import { FormField } from '@/ui/form/FormField';
import { GenderSelect } from '@/ui/form/GenderSelect';
import { Notice } from '@/ui/form/Notice';
import { PasswordField } from '@/ui/form/PasswordField';
import { SearchField } from '@/ui/form/SearchField';

import { Sample } from './Sample';
import { type SectionProps } from './sections';

const long = 'Deccan All-Sport Academy for Football, Cricket and Athletics, Kothrud Ground, Pune';

export function FormFieldSection({ alert }: SectionProps) {
  const { fields, values } = useFields({ name: '', email: '', phone: '', password: '', story: '' });
  const [gender, setGender] = useState<PlayerGender>();
  const [term, setTerm] = useState('Aarav');
  const [isTicked, setIsTicked] = useState(false);
  const send = () => alert.show(`Sent for ${values().name || 'nobody'}.`);
  return (
    <>
      <Sample name="A form: the keyboard's key leads through it, and sends">
        <FormCard onSubmit={send}>
          <NameField field={fields.name} />
          <EmailField field={fields.email} />
          <PhoneField hint="For messages about the training." field={fields.phone} />
          <GenderSelect value={gender} onChange={setGender} />
          <FormField lines={3} label="About you" icon="text-box-outline" field={fields.story} />
          <PasswordField required field={fields.password} />
          <CheckRow checked={isTicked} onChange={setIsTicked}>
            I have read what this academy asks of its players, and agree to all of it.
          </CheckRow>
          <FormError>Enter the name of the academy.</FormError>
          <Button icon="arrow-right" onPress={send}>
            Send
          </Button>
        </FormCard>
      </Sample>
      <Sample name="Without a label, filled, hidden, locked, refused">
        <FormField aria-label="Name" placeholder="Name" />
        <FormField aria-label="Academy" defaultValue={long} />
        <FormField secureTextEntry aria-label="Password" defaultValue="password" />
        <FormField editable={false} label="Academy" icon="lock-outline" value="Locked" />
        <FormField
          label="Pincode"
          icon="mailbox-outline"
          defaultValue="41103"
          complaint="A pincode has six digits."
          hint="As on your letters."
        />
      </Sample>
      <Sample name="A search">
        <SearchField label="Search players" value={term} onChange={setTerm} />
      </Sample>
      <Sample name="Several lines, which grow with the text">
        <FormField lines={2} aria-label="About the academy" defaultValue={`${long}.\n\nIt grows with its text.`} />
      </Sample>
      <Sample name="What to know before going on">
        <Notice>We sent a link to your address.</Notice>
        <Notice tone="warning" icon="calendar-clock-outline" title="Schedules coming soon">
          Enrollment opens after an active batch is published.
        </Notice>
        <Notice
          tone="danger"
          title="Your payment failed"
          action={
            <Button small tone="danger" onPress={send}>
              Retry
            </Button>
          }
        >
          Nothing was taken from your account.
        </Notice>
      </Sample>
    </>
  );
}
