import { useState } from 'react';

import { APP_VARIANT } from '@/core/config';
import { useFields } from '@/core/data/useFields';
import { useLinked } from '@/core/data/useLinked';
import { useLoad } from '@/core/data/useLoad';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { TextButton } from '@/ui/button/TextButton';
import { StatusCard } from '@/ui/card/StatusCard';
import { StateCard } from '@/ui/loading/StateCard';
import { useTopAlert } from '@/ui/overlay/useTopAlert';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { type InvitationKey, previewTransfer } from './answerTransfer';
import { Completion, type CompletedTransfer } from './Completion';
import { InvitationInApp } from './InvitationInApp';
import { TokenForm } from './TokenForm';
import { TransferReview } from './TransferReview';

const loadPreview = (token: string, transferId: string, accessToken: string) =>
  previewTransfer(token ? { token } : { transferId, accessToken });

/** Whom an academy's owner has chosen as successor looks at the invitation here, and answers it. */
export function OwnershipTransferScreen() {
  const { params, key, putAside } = useLinked(
    useRouteParams('/ownership-transfer'),
    ({ token, transferId }) => token ?? transferId,
  );
  const { token = '', transferId = '' } = params;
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
  return <Invitation key={key} token={token.trim()} transferId={token ? '' : transferId.trim()} onOther={putAside} />;
}

/** What is looked at: a token, or the invitation in the app until the one from the mail is wanted. */
type Asked = { token: string; transferId: string };

function keyOf({ token, transferId }: Asked, accessToken: string | undefined): InvitationKey | undefined {
  if (token) return { token };
  return transferId && accessToken ? { transferId, accessToken } : undefined;
}

function Invitation({ token, transferId, onOther }: Asked & { onOther: (isOther: boolean) => void }) {
  const alert = useTopAlert();
  const { accessToken } = useAuth().session ?? {};
  const { fields } = useFields({ token });
  const [asked, setAsked] = useState<Asked>({ token, transferId });
  // Once it is accepted, a used invitation would read as a failure; and what is entered stays for a second try.
  const [isAccepting, setIsAccepting] = useState(false);
  const ask = (invitation: Partial<Asked>) => {
    onOther(!invitation.token || invitation.token !== token);
    setIsAccepting(false);
    setAsked({ token: '', transferId: '', ...invitation });
  };
  const [completed, complete] = useState<CompletedTransfer>();

  const key = keyOf(asked, accessToken);
  const preview = useLoad(
    loadPreview,
    key && [asked.token, asked.transferId, 'accessToken' in key ? key.accessToken : ''],
    { failure: 'The ownership invitation could not be verified.', when: !isAccepting },
  );
  const found = key && preview.error === undefined ? preview.data : undefined;

  if (completed) return <Completion {...completed} />;
  return (
    <>
      <AppScreen>
        <ScreenHeader embedded title="OWNERSHIP TRANSFER" />
        <StatusCard
          icon="shield-account-outline"
          label="SECURE ACADEMY HANDOVER"
          title={found ? `Become the owner of ${found.academy_name}` : 'Review your ownership invitation'}
        >
          Nothing changes until the invited recipient reviews and accepts every requirement.
        </StatusCard>
        {key && found && (
          <TransferReview
            key={asked.token || asked.transferId}
            invitation={key}
            preview={found}
            signIn={asked.token ? { inviteToken: asked.token } : { transferId: asked.transferId }}
            onAccepting={() => setIsAccepting(true)}
            onAccepted={complete}
            onFailure={alert.showError}
            onDeclined={(message) => {
              ask({});
              alert.show(message);
            }}
            onLeave={() => ask({})}
          />
        )}
        {!found && asked.transferId !== '' && (
          <>
            <InvitationInApp transferId={asked.transferId} isSignedIn={Boolean(accessToken)} preview={preview} />
            <TextButton onPress={() => ask({})}>Use the invitation from email</TextButton>
          </>
        )}
        {!found && asked.transferId === '' && (
          <TokenForm
            field={fields.token}
            asked={asked.token}
            preview={preview}
            onAsk={(wanted) => ask({ token: wanted })}
          />
        )}
      </AppScreen>
      {alert.element}
    </>
  );
}
