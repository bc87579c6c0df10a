/*
 * Holds the state of a claim: which token is in use, whether the player is being asked for one,
 * what the invitation's preview says and whether it has been accepted. A token loads a preview,
 * and each step hands its newer preview back through invitation.put, which moves the steps on.
 * While there is no preview, or another token is wanted, the token form is shown instead.
 * Acceptance, or a preview that is already completed, replaces the whole screen with the
 * completion.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';

import { playerAccountClaimApi } from '@/core/api/playerAccountClaimApi';
import { useAction } from '@/core/data/useAction';
import { useFields } from '@/core/data/useFields';
import { useLoad } from '@/core/data/useLoad';
import { navigateBack } from '@/core/navigation/routeHelpers';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { SupportLink } from '@/ui/button/SupportLink';
import { useReloadAlert } from '@/ui/overlay/useReloadAlert';
import { useTopAlert } from '@/ui/overlay/useTopAlert';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { ClaimCompletion } from './ClaimCompletion';
import { ClaimSteps } from './ClaimSteps';
import { ClaimToken } from './ClaimToken';

/** Asks for the token, unless the link has brought it, and leads from there to the player's own login. */
export function AccountClaim({ linkToken, onOther }: { linkToken: string; onOther: (isOther?: boolean) => void }) {
  const router = useRouter();
  const { from } = useRouteParams('/adult-account-claim');
  const { session } = useAuth();
  const alert = useTopAlert();
  const [token, setToken] = useState(linkToken);
  // Without a token in the link the form comes first; with one, it shows only until the preview
  // has loaded.
  const [isAsking, setIsAsking] = useState(!linkToken);
  // Kept here and not in the steps, which are keyed by the token and would lose the entries with
  // each new one.
  const access = useFields({ password: '', confirmation: '', isAdult: false, hasConsented: false });
  const [hasAccepted, setHasAccepted] = useState(false);
  const failure = 'This secure invitation could not be verified.';
  const invitation = useLoad(playerAccountClaimApi.preview, token && [token], { failure });
  useReloadAlert(invitation.error, alert);
  // The token may be good no more: a newer mail has another.
  const check = useAction(async () => invitation.put(await playerAccountClaimApi.preview(token)), {
    failure,
    onDone: () => setIsAsking(false),
    // Sends the player back to the token form. The old preview stays loaded, so only isAsking
    // keeps the steps hidden.
    onFailure: (error) => {
      alert.showError(error);
      onOther();
      setIsAsking(true);
    },
  });

  // Takes the token that the player submits. Entering the link's own token again reports false to
  // onOther, any other one true.
  const review = (wanted: string) => {
    alert.hide();
    onOther(wanted !== linkToken);
    // Setting the same token again would change no state and load nothing, so it is checked by an
    // explicit request. A different one is loaded by useLoad after setToken.
    if (wanted === token) {
      void check.run();
    } else {
      setIsAsking(false);
      setToken(wanted);
    }
  };

  const { data: preview } = invitation;
  // Needs both tests: hasAccepted covers the time just after accepting, when the preview here
  // still has its old status, and "completed" covers a claim finished earlier.
  if (hasAccepted || preview?.status === 'completed') return <ClaimCompletion hasAccepted={hasAccepted} />;

  return (
    <>
      <AppScreen
        header={
          <ScreenHeader
            title="CLAIM YOUR PLAYER ACCOUNT"
            subtitle="Keep your complete Kevrando history"
            onBack={() => navigateBack(router, from, session ? '/(player)/home' : '/welcome')}
          />
        }
      >
        {preview && !isAsking ? (
          <ClaimSteps
            key={token}
            token={token}
            preview={preview}
            access={access}
            alert={alert}
            onChange={invitation.put}
            onRefresh={() => void check.run()}
            onFailure={() => void invitation.reload()}
            onAccepted={() => setHasAccepted(true)}
            onOtherToken={() => {
              // Only opens the token form; token and preview stay until another token is
              // submitted.
              onOther();
              setIsAsking(true);
            }}
          />
        ) : (
          <ClaimToken token={token} isLoading={invitation.isLoading || check.isRunning} onReview={review} />
        )}
        <SupportLink subject="Adult player account handover help">
          Guardian unavailable? Email Kevrando Support
        </SupportLink>
      </AppScreen>
      {alert.element}
    </>
  );
}
