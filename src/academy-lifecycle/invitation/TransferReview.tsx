import { staysAsAdmin } from '@/academy-lifecycle/ownership/transferTexts';
import { formatMoment } from '@/academy-lifecycle/shared/formatMoment';
import { InvitedAccount } from '@/accounts/shared/InvitedAccount';
import { formatPhone } from '@/core/domain/contacts';
import { joinTexts } from '@/core/format';
import { type RouteParams } from '@/core/navigation/routes';
import { useAuth } from '@/core/session/AuthProvider';
import { Button } from '@/ui/button/Button';
import { TextButton } from '@/ui/button/TextButton';
import { IconInfo, InfoList } from '@/ui/card/InfoRow';
import { SectionCard } from '@/ui/card/SectionCard';
import { Notice } from '@/ui/form/Notice';
import { StateCard } from '@/ui/loading/StateCard';
import { Text } from '@/ui/text/Text';

import { ownershipAccountTypeLabel } from './answerTransfer';
import { TransferAnswer, type TransferAnswerProps } from './TransferAnswer';

type TransferReviewProps = TransferAnswerProps & {
  /** How the sign-in comes back here. */
  signIn: Pick<RouteParams<'/sign-in'>, 'inviteToken' | 'transferId'>;
  /** Another invitation is wanted. */
  onLeave: () => void;
};

/** Shows what is handed over, and to whom, before that account can answer. */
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
    if (!preview.has_account || !signIn.inviteToken) return <TransferAnswer {...props} />;
    return (
      <InvitedAccount invitation={preview} signIn={{ returnTo: 'ownership-transfer', ...signIn }}>
        <TransferAnswer {...props} />
      </InvitedAccount>
    );
  };

  return (
    <>
      <SectionCard icon="shield-account-outline" title="OWNERSHIP INVITATION">
        <InfoList>
          <IconInfo icon="office-building-outline" label="Academy" value={preview.academy_name} />
          <IconInfo icon="account-arrow-right-outline" label="Current owner" value={preview.previous_owner_name} />
          <IconInfo icon="account-check-outline" label="Invited owner" value={preview.invited_name} />
          <IconInfo
            icon="at"
            label="Invited account"
            value={joinTexts([preview.invited_email, formatPhone(preview.invited_phone)], '\n')}
          />
          <IconInfo
            icon="account-key-outline"
            label="Account path"
            value={accountType ?? 'Ineligible Kevrando account'}
          />
          <IconInfo
            icon="account-cog-outline"
            label="Previous owner after acceptance"
            value={staysAsAdmin(preview) ? 'Remains as academy admin' : 'Academy access is removed'}
          />
          <IconInfo icon="calendar-clock-outline" label="Invitation expires" value={formatMoment(preview.expires_at)} />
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
