/*
 * Shows the parts of a claim that the preview calls for: contacts, evidence if required, a waiting
 * card during review, the reason for an ending, and at last the access step. It stores no progress
 * of its own. A step sends its request and passes the new preview to onChange, and the status in
 * it decides what is shown next. All the steps and the declining share one step object, so that
 * each can tell when another is busy.
 */
import { formatExpiry } from '@/accounts/shared/formatExpiry';
import { playerAccountClaimApi } from '@/core/api/playerAccountClaimApi';
import { type AccountClaimPreview } from '@/core/api/records/accountClaim';
import { type Form } from '@/core/data/useFields';
import { Button } from '@/ui/button/Button';
import { TextLink } from '@/ui/button/TextLink';
import { Card } from '@/ui/card/Card';
import { StateCard } from '@/ui/loading/StateCard';
import { useQuestion } from '@/ui/overlay/useQuestion';
import { type useTopAlert } from '@/ui/overlay/useTopAlert';
import { BodyText } from '@/ui/text/BodyText';
import { HeadingText } from '@/ui/text/HeadingText';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';

import { AccessStep } from './AccessStep';
import { ClaimEnding } from './ClaimEnding';
import { type Access, hasEnded } from './claimRules';
import { ContactsStep } from './ContactsStep';
import { EvidenceStep } from './EvidenceStep';
import { useClaimStep } from './useClaimStep';

type ClaimStepsProps = {
  token: string;
  /**
   * The single source for what is shown; a change to it must come through onChange.
   */
  preview: AccountClaimPreview;
  /**
   * Belongs to the caller, so that the entries outlive this component, which is mounted anew for
   * another token.
   */
  access: Form<Access>;
  alert: ReturnType<typeof useTopAlert>;
  /**
   * Gets the full preview that a request has answered with, not just the changed part.
   */
  onChange: (preview: AccountClaimPreview) => void;
  /** The player asks how it stands. */
  onRefresh: () => void;
  /** A step has failed, but its answer may have got lost when it was taken. */
  onFailure: () => void;
  /**
   * Reports acceptance by itself, without a preview, unlike the other steps.
   */
  onAccepted: () => void;
  /**
   * Reachable in every status, so an ended invitation is no dead end.
   */
  onOtherToken: () => void;
};

/** What an invitation asks of the player, from the contacts to the own login. */
export function ClaimSteps({
  token,
  preview,
  access,
  alert,
  onChange,
  onRefresh,
  onFailure,
  onAccepted,
  onOtherToken,
}: ClaimStepsProps) {
  // One object for all: while a step runs, the decline button is disabled through isBusy, and only
  // the running step's button shows progress, through isRunning. A failure has the caller load the
  // invitation again.
  const step = useClaimStep(alert, onFailure);
  const { status } = preview;

  // The answer is passed on before the text is returned, so the invitation's new state is in place
  // by the time the message can be shown. If the request fails, neither happens and the preview
  // stays as it was.
  const decline = async () => {
    onChange(await playerAccountClaimApi.decline(token));
    return 'The invitation was declined. Existing guardian access and player history were not changed.';
  };
  // Declining cannot be taken back with this invitation, so the button only asks, and nothing is
  // sent before the player confirms.
  const question = useQuestion(() => ({
    destructive: true,
    title: 'Decline account handover?',
    body: 'This secure invitation will stop working. Your player profile, history, and existing guardian access will remain unchanged.',
    confirmLabel: 'Decline invitation',
    cancelLabel: 'Keep reviewing',
    // Goes through the shared step rather than calling decline directly; otherwise the other steps
    // would not know that it is running, and a failure would not reach onFailure.
    onConfirm: () => step.start('decline', decline),
  }));

  return (
    <>
      <Card tone="forest">
        <LabelText>PLAYER PROFILE</LabelText>
        <HeadingText>{preview.player_name}</HeadingText>
        <Text look="caption">Invitation expires {formatExpiry(preview.expires_at, 'D MMM YYYY, h:mm a')}</Text>
        <BodyText>
          Accepting connects your login to this exact profile. Kevrando does not create a blank replacement profile or
          delete your prior history.
        </BodyText>
      </Card>
      <ContactsStep token={token} preview={preview} step={step} onChange={onChange} />
      {preview.requires_evidence && !hasEnded(preview) && (
        <EvidenceStep token={token} preview={preview} step={step} alert={alert} onChange={onChange} />
      )}
      {status === 'under_review' && (
        <StateCard
          icon="account-clock-outline"
          title="Support review in progress"
          body="You will be notified when identity review is complete. Guardian access remains unchanged while you wait."
          actionLabel="Refresh status"
          onAction={onRefresh}
        />
      )}
      <ClaimEnding status={status} />
      {status === 'pending_acceptance' && (
        <AccessStep token={token} preview={preview} step={step} form={access} onAccepted={onAccepted} />
      )}
      {!hasEnded(preview) && (
        <Button
          tone="ghost"
          icon="close"
          disabled={step.isBusy}
          loading={step.isRunning('decline')}
          onPress={question.ask}
        >
          DECLINE INVITATION
        </Button>
      )}
      <TextLink onPress={onOtherToken}>Use another invitation token</TextLink>
      {question.element}
    </>
  );
}
