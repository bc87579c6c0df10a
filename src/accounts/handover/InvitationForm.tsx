import { type Form, useEntered, useField } from '@/core/data/useFields';
import { Button } from '@/ui/button/Button';
import { CheckRow } from '@/ui/form/CheckRow';
import { EmailField, PhoneField } from '@/ui/form/contactFields';
import { FormCard } from '@/ui/form/FormCard';
import { BodyText } from '@/ui/text/BodyText';
import { HeadingText } from '@/ui/text/HeadingText';

import { contactsIn, type Invitation } from './invitation';

type InvitationFormProps = {
  form: Form<Invitation>;
  playerName: string;
  /** There was another invitation. */
  isRepeated: boolean;
  isWorking: boolean;
  onSend: () => void;
};

/** For the contacts of the player, who gets the profile with them. */
export function InvitationForm({ form, playerName, isRepeated, isWorking, onSend }: InvitationFormProps) {
  const { fields } = form;
  const [isConfirmed, setIsConfirmed] = useField(fields.isConfirmed);
  const isReady = useEntered(form, (entered) => contactsIn(entered) !== undefined);
  return (
    <FormCard onSubmit={isReady ? onSend : undefined}>
      <HeadingText look="sectionTitle">
        {isRepeated ? 'SEND A NEW INVITATION' : 'INVITE THEM TO TAKE CONTROL'}
      </HeadingText>
      <BodyText>
        Use the adult player’s own email and Indian mobile number. Both will be verified before control changes.
      </BodyText>
      <EmailField label="Adult player email" autoComplete="off" editable={!isWorking} field={fields.email} />
      <PhoneField label="Adult player mobile" autoComplete="off" editable={!isWorking} field={fields.phone} />
      <CheckRow checked={isConfirmed} onChange={setIsConfirmed} disabled={isWorking}>
        {`I confirm these contacts belong to ${playerName} and understand that every guardian’s access to this adult profile ends when they accept.`}
      </CheckRow>
      <Button icon="send-lock-outline" disabled={!isReady} loading={isWorking} onPress={onSend}>
        SEND SECURE INVITATION
      </Button>
    </FormCard>
  );
}
