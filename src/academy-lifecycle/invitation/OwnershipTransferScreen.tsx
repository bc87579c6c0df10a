import { useState } from 'react';

import { APP_VARIANT } from '@/core/config';
import { useAction } from '@/core/data/useAction';
import { useEntered, useFields } from '@/core/data/useFields';
import { useLoad } from '@/core/data/useLoad';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { readCopiedText } from '@/platform/clipboard';
import { Button } from '@/ui/button/Button';
import { IconButton } from '@/ui/button/IconButton';
import { TextButton } from '@/ui/button/TextButton';
import { FormCard } from '@/ui/form/FormCard';
import { FormError } from '@/ui/form/FormError';
import { FormField } from '@/ui/form/FormField';
import { FormHeading } from '@/ui/form/FormHeading';
import { StateCard } from '@/ui/loading/StateCard';
import { useTopAlert } from '@/ui/overlay/useTopAlert';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { type InvitationKey, previewTransfer } from './answerTransfer';
import { Completion, type CompletedTransfer } from './Completion';
import { TransferReview } from './TransferReview';

const loadPreview = (token: string, transferId: string, accessToken: string) =>
  previewTransfer(token ? { token } : { transferId, accessToken });

/** Whom an academy's owner has chosen as successor looks at the invitation here, and answers it. */
export function OwnershipTransferScreen() {
  const { token = '', transferId = '' } = useRouteParams('/ownership-transfer');
  if (APP_VARIANT === 'player') {
    return (
      <AppScreen>
        <StateCard
          icon="office-building-outline"
          title="Open Kevrando Partner"
          body="Academy ownership invitations must be accepted in the Kevrando Partner app."
        />
      </AppScreen>
    );
  }
  return <Invitation key={`${token} ${transferId}`} token={token.trim()} transferId={token ? '' : transferId.trim()} />;
}

function Invitation({ token, transferId }: { token: string; transferId: string }) {
  const alert = useTopAlert();
  const { session } = useAuth();
  const accessToken = session?.accessToken;
  const form = useFields({ token });
  const typed = useEntered(form, (entered) => entered.token.trim());
  /** What is looked at: a token, or the invitation in the app until the one from the mail is wanted. */
  const [asked, setAsked] = useState({ token, transferId });
  // Once it is accepted, a used invitation would read as a failure; and what is entered stays for a second try.
  const [isAccepting, setIsAccepting] = useState(false);
  const ask = (invitation: typeof asked) => {
    setIsAccepting(false);
    setAsked(invitation);
  };
  const [completed, complete] = useState<CompletedTransfer>();

  const key: InvitationKey | undefined = asked.token
    ? { token: asked.token }
    : asked.transferId && accessToken
      ? { transferId: asked.transferId, accessToken }
      : undefined;
  const preview = useLoad(
    loadPreview,
    key && [asked.token, asked.transferId, 'accessToken' in key ? key.accessToken : ''],
    { failure: 'The ownership invitation could not be verified.', when: !isAccepting },
  );

  const paste = useAction(readCopiedText, {
    failure: '',
    failsQuietly: true,
    onDone: (copied) => copied.trim() && form.fields.token.write(copied.trim()),
  });
  const openMail = () => ask({ token: '', transferId: '' });

  if (completed) return <Completion {...completed} />;

  const isWrong = preview.error !== undefined;
  const body = () => {
    if (key && preview.data && !isWrong) {
      return (
        <TransferReview
          key={asked.token || asked.transferId}
          invitation={key}
          preview={preview.data}
          signIn={asked.token ? { inviteToken: asked.token } : { transferId: asked.transferId }}
          onAccepting={() => setIsAccepting(true)}
          onAccepted={complete}
          onFailure={alert.showError}
          onDeclined={(message) => {
            openMail();
            alert.show(message);
          }}
          onLeave={openMail}
        />
      );
    }
    if (asked.transferId) {
      return (
        <>
          <StateCard
            icon={accessToken ? 'email-open-outline' : 'lock-outline'}
            title={accessToken ? 'Review the pending transfer' : 'Sign in with the invited account'}
            body={
              preview.error ??
              (accessToken
                ? 'Kevrando will verify that this invitation belongs to your signed-in account.'
                : 'The invitation can only be reviewed by the Kevrando account selected by Support.')
            }
          />
          {accessToken ? (
            <Button icon="refresh" loading={preview.isLoading} onPress={preview.reload}>
              RETRY REVIEW
            </Button>
          ) : (
            <Button
              icon="login"
              href={{
                pathname: '/sign-in',
                params: { returnTo: 'ownership-transfer', transferId: asked.transferId },
              }}
            >
              SIGN IN TO REVIEW
            </Button>
          )}
          <TextButton onPress={openMail}>Use the invitation from email</TextButton>
        </>
      );
    }
    const isAsked = typed !== '' && typed === asked.token;
    const review = () => (isAsked ? void preview.reload() : ask({ token: typed, transferId: '' }));
    return (
      <FormCard onSubmit={typed ? review : undefined}>
        <FormField
          label="INVITATION TOKEN"
          icon="key-outline"
          placeholder="Paste secure invitation token"
          autoCapitalize="none"
          autoCorrect={false}
          autoComplete="one-time-code"
          field={form.fields.token}
          rightSlot={<IconButton icon="content-paste" label="Paste token" onPress={paste.run} />}
        />
        <FormError>{isAsked ? preview.error : undefined}</FormError>
        <Button icon="arrow-right" disabled={!typed} loading={isAsked && preview.isLoading} onPress={review}>
          REVIEW INVITATION
        </Button>
      </FormCard>
    );
  };

  return (
    <>
      <AppScreen>
        <ScreenHeader embedded title="OWNERSHIP TRANSFER" />
        <FormHeading
          eyebrow="SECURE ACADEMY HANDOVER"
          title={
            preview.data && !isWrong
              ? `Become the owner of ${preview.data.academy_name}`
              : 'Review your ownership invitation'
          }
        >
          Nothing changes until the invited recipient reviews and accepts every requirement.
        </FormHeading>
        {body()}
      </AppScreen>
      {alert.element}
    </>
  );
}
