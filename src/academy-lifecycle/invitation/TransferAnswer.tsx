import { useState } from 'react';

import { type OwnershipTransferPreview } from '@/core/api/records/ownershipTransfer';
import { useAction } from '@/core/data/useAction';
import { useEditor } from '@/core/data/useEditor';
import { useEntered, useField } from '@/core/data/useFields';
import { newPasswordComplaint } from '@/core/domain/newPassword';
import { useAuth } from '@/core/session/AuthProvider';
import { showAlert } from '@/platform/alertDialog';
import { Button } from '@/ui/button/Button';
import { SectionCard } from '@/ui/card/SectionCard';
import { CheckRow } from '@/ui/form/CheckRow';
import { LegalConsentRow } from '@/ui/form/LegalConsentRow';
import { PasswordField } from '@/ui/form/PasswordField';
import { Text } from '@/ui/text/Text';

import { acceptTransfer, createDecline, type InvitationKey } from './answerTransfer';
import { type CompletedTransfer } from './Completion';

export type TransferAnswerProps = {
  invitation: InvitationKey;
  preview: OwnershipTransferPreview;
  /** What has been accepted can't be looked at again. */
  onAccepting: () => void;
  onAccepted: (transfer: CompletedTransfer) => void;
  onDeclined: (message: string) => void;
  onFailure: (reason: string) => void;
};

const emptyForm = {
  password: '',
  confirmation: '',
  isAdult: false,
  takesResponsibility: false,
  knowsOfPayouts: false,
  hasConsented: false,
};

/** The invited account accepts the academy, or declines it. Whoever has no account yet gets one by accepting. */
export function TransferAnswer({
  invitation,
  preview,
  onAccepting,
  onAccepted,
  onDeclined,
  onFailure,
}: TransferAnswerProps) {
  const { session, signOut } = useAuth();
  const isNew = !preview.has_account;
  // The academy has its new owner, whatever else fails. Its rights come with the next sign-in, so this screen has to stay.
  const form = useEditor(emptyForm, {
    save: async ({ password }) => {
      onAccepting();
      const { academy_id } = await acceptTransfer(invitation, preview, {
        password,
        accessToken: session?.accessToken,
      });
      onAccepted({
        academyId: academy_id,
        academyName: preview.academy_name,
        needsPayoutAccount: preview.requires_payout_reverification,
      });
      if (session) await signOut().catch(() => undefined);
    },
    failure: 'Ownership could not be transferred.',
    onFailure,
  });
  const { fields, save, isSaving } = form;
  const canAccept = useEntered(
    form,
    ({ isAdult, takesResponsibility, knowsOfPayouts, hasConsented, password, confirmation }) =>
      isAdult &&
      takesResponsibility &&
      knowsOfPayouts &&
      (!isNew || (hasConsented && newPasswordComplaint(password, confirmation) === undefined)),
  );
  const hint = useEntered(form, ({ password, confirmation }) => {
    if (!confirmation) return '';
    return newPasswordComplaint(password, confirmation)
      ? 'Use matching passwords with at least 8 characters.'
      : 'Passwords match.';
  });
  const [isAdult, setIsAdult] = useField(fields.isAdult);
  const [takesResponsibility, takeResponsibility] = useField(fields.takesResponsibility);
  const [knowsOfPayouts, knowOfPayouts] = useField(fields.knowsOfPayouts);
  const [hasConsented, consent] = useField(fields.hasConsented);
  const visibility = useState(false);

  const [decline] = useState(createDecline);
  const refusal = useAction(async () => onDeclined((await decline(invitation)).message), {
    failure: 'The invitation could not be declined.',
    onFailure,
  });
  const isRunning = isSaving || refusal.isRunning;
  const askToDecline = () =>
    showAlert(
      'Decline academy ownership?',
      `You will not become the owner of ${preview.academy_name}. The current owner will keep access.`,
      [
        { text: 'Keep invitation', style: 'cancel' },
        { text: 'Decline', style: 'destructive', onPress: () => void refusal.run() },
      ],
    );

  return (
    <>
      <SectionCard
        icon="account-check-outline"
        title={isNew ? 'Create the invited login' : 'Accept using the signed-in account'}
      >
        <Text look="cardText">
          {isNew
            ? `Choose a password for ${preview.invited_email}. This creates a Kevrando Partner account for the invitation.`
            : 'Kevrando will verify the invited account. Any coach or administrator roles at other academies remain unchanged.'}
        </Text>
        {isNew && (
          <>
            <PasswordField visibility={visibility} field={fields.password} />
            <PasswordField label="Confirm password" visibility={visibility} field={fields.confirmation} />
            {hint !== '' && (
              <Text look="caption" color={hint === 'Passwords match.' ? 'lime' : 'danger'}>
                {hint}
              </Text>
            )}
          </>
        )}
        <CheckRow checked={isAdult} onChange={setIsAdult}>
          I confirm that I am at least 18 years old.
        </CheckRow>
        <CheckRow checked={takesResponsibility} onChange={takeResponsibility}>
          I accept responsibility as the academy owner and confirm the academy information is accurate.
        </CheckRow>
        <CheckRow checked={knowsOfPayouts} onChange={knowOfPayouts}>
          I understand payout authority and bank proof may need to be verified again.
        </CheckRow>
        {isNew && (
          <LegalConsentRow from="/ownership-transfer" checked={hasConsented} onChange={consent}>
            I accept the current Terms & Conditions and acknowledge the Privacy Notice.
          </LegalConsentRow>
        )}
      </SectionCard>
      <Button
        icon="check-decagram-outline"
        disabled={!canAccept || refusal.isRunning}
        loading={isSaving}
        onPress={save}
      >
        ACCEPT OWNERSHIP
      </Button>
      <Button tone="danger" icon="close-circle-outline" disabled={isRunning} onPress={askToDecline}>
        DECLINE INVITATION
      </Button>
    </>
  );
}
