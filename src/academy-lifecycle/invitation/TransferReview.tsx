import { useState } from 'react';

import { staysAsAdmin } from '@/academy-lifecycle/ownership/transferTexts';
import { InvitedAccount } from '@/accounts/shared/InvitedAccount';
import { type OwnershipTransferPreview } from '@/core/api/records/ownershipTransfer';
import { formatDate } from '@/core/calendar';
import { useAction } from '@/core/data/useAction';
import { useEditor } from '@/core/data/useEditor';
import { useEntered, useField } from '@/core/data/useFields';
import { formatPhone } from '@/core/domain/contacts';
import { newPasswordComplaint } from '@/core/domain/newPassword';
import { joinTexts } from '@/core/format';
import { type RouteParams } from '@/core/navigation/routes';
import { useAuth } from '@/core/session/AuthProvider';
import { showAlert } from '@/platform/alertDialog';
import { Button } from '@/ui/button/Button';
import { TextButton } from '@/ui/button/TextButton';
import { InfoList, InfoRow } from '@/ui/card/InfoRow';
import { SectionCard } from '@/ui/card/SectionCard';
import { CheckRow } from '@/ui/form/CheckRow';
import { LegalConsentRow } from '@/ui/form/LegalConsentRow';
import { Notice } from '@/ui/form/Notice';
import { PasswordField } from '@/ui/form/PasswordField';
import { StateCard } from '@/ui/loading/StateCard';
import { Text } from '@/ui/text/Text';

import { acceptTransfer, createDecline, type InvitationKey, ownershipAccountTypeLabel } from './answerTransfer';
import { type CompletedTransfer } from './Completion';

type TransferReviewProps = {
  invitation: InvitationKey;
  preview: OwnershipTransferPreview;
  /** How the sign-in comes back here. */
  signIn: Pick<RouteParams<'/sign-in'>, 'inviteToken' | 'transferId'>;
  /** What has been accepted can't be looked at again. */
  onAccepting: () => void;
  onAccepted: (transfer: CompletedTransfer) => void;
  onDeclined: (message: string) => void;
  onFailure: (reason: string) => void;
  /** Another invitation is wanted. */
  onLeave: () => void;
};

export function TransferReview(props: TransferReviewProps) {
  const { preview, signIn, onLeave } = props;
  const { session } = useAuth();
  const accountType = ownershipAccountTypeLabel(preview.recipient_account_type);

  const answer = () => {
    if (!accountType) {
      return (
        <StateCard
          icon="alert-circle-outline"
          tone="warm"
          title="This account is not eligible"
          body="Player, guardian, employee, and platform administrator accounts cannot accept academy ownership. Ask Kevrando Support to cancel this invitation and use a new recipient or an existing Partner coach, academy administrator, or owner account."
        />
      );
    }
    if (preview.has_account && !session) {
      return (
        <SectionCard icon="login" title="Sign in with the invited account">
          <Text look="cardText">
            {`Use ${joinTexts([preview.invited_email, formatPhone(preview.invited_phone)], ' or ')}. Your roles at other academies remain unchanged.`}
          </Text>
          <Button icon="login" href={{ pathname: '/sign-in', params: { returnTo: 'ownership-transfer', ...signIn } }}>
            SIGN IN TO CONTINUE
          </Button>
        </SectionCard>
      );
    }
    // One that is opened by its id only shows to whom it is for.
    if (!preview.has_account || !signIn.inviteToken) return <Answer {...props} />;
    return (
      <InvitedAccount invitation={preview} signIn={{ returnTo: 'ownership-transfer', ...signIn }}>
        <Answer {...props} />
      </InvitedAccount>
    );
  };

  return (
    <>
      <SectionCard icon="shield-account-outline" title="OWNERSHIP INVITATION">
        <InfoList>
          <InfoRow label="Academy" value={preview.academy_name} />
          <InfoRow label="Current owner" value={preview.previous_owner_name} />
          <InfoRow label="Invited owner" value={preview.invited_name} />
          <InfoRow
            label="Invited account"
            value={joinTexts([preview.invited_email, formatPhone(preview.invited_phone)], '\n')}
          />
          <InfoRow label="Account path" value={accountType ?? 'Ineligible Kevrando account'} />
          <InfoRow
            label="Previous owner after acceptance"
            value={staysAsAdmin(preview) ? 'Remains as academy admin' : 'Academy access is removed'}
          />
          <InfoRow label="Invitation expires" value={formatDate(preview.expires_at, 'D MMM YYYY, h:mm a')} />
        </InfoList>
      </SectionCard>
      {preview.requires_payout_reverification && (
        <Notice tone="warning" icon="bank-outline" title="Payout setup must be resubmitted">
          Historical transactions remain unchanged. The previous bank proof is removed, and future payouts require the
          new owner’s declaration and fresh proof.
        </Notice>
      )}
      {answer()}
      <TextButton onPress={onLeave}>
        {signIn.transferId ? 'Use the invitation from email' : 'Use a different invitation token'}
      </TextButton>
    </>
  );
}

const emptyForm = {
  password: '',
  confirmation: '',
  isAdult: false,
  takesResponsibility: false,
  knowsOfPayouts: false,
  hasConsented: false,
};

function Answer({ invitation, preview, onAccepting, onAccepted, onDeclined, onFailure }: TransferReviewProps) {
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

  const [decline] = useState(createDecline);
  const refusal = useAction(() => decline(invitation), {
    failure: 'The invitation could not be declined.',
    onFailure,
    onDone: ({ message }) => onDeclined(message),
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
            <PasswordField field={fields.password} />
            <PasswordField label="Confirm password" subject="confirmed password" field={fields.confirmation} />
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
