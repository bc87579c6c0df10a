/*
 * Gives a screen three actions on a player's invitation: sending, resending and cancelling it.
 * Each calls the API, passes the resulting claim to onChange, and reports through the top alert
 * whether it worked. Sending and cancelling run through changeClaim, so an API error still counts
 * as success when the latest claim shows the wanted result.
 */
import { playerApi } from '@/core/api/playerApi';
import { type AccountClaim } from '@/core/api/records/accountClaim';
import { useAction } from '@/core/data/useAction';
import { type useTopAlert } from '@/ui/overlay/useTopAlert';

import { describeClaim } from './claimTexts';
import { changeClaim, type Contacts } from './invitation';

type Handover = {
  playerId: string;
  accessToken: string;
  /** Takes the invitation as it is by now. */
  onChange: (claim: AccountClaim) => void;
  /** The invitation may be another than the screen shows. */
  onFailure: () => void;
};

/** What a guardian does about the invitation of a player, one thing at a time. */
export function useClaimActions(
  { playerId, accessToken, onChange, onFailure }: Handover,
  { show, showError }: ReturnType<typeof useTopAlert>,
) {
  // Returns the claim after passing it on, so that it also becomes the result of the action.
  const take = (claim: AccountClaim) => {
    onChange(claim);
    return claim;
  };
  const options = (failure: string, news: (claim: AccountClaim) => string) => ({
    failure,
    onFailure: (error: string) => {
      showError(error);
      onFailure();
    },
    onDone: (claim: AccountClaim) => show(news(claim)),
    newsAfterLeaving: news,
  });

  // After an API error the invitation counts as sent only if the latest claim holds exactly these
  // two contacts and is not final.
  const invite = useAction(
    async (contacts: Contacts) =>
      take(
        await changeClaim(
          playerId,
          accessToken,
          () => playerApi.createAccountClaim(playerId, contacts, accessToken),
          (claim) =>
            claim.invited_email === contacts.email &&
            claim.invited_phone === contacts.phone &&
            !describeClaim(claim).isFinal,
        ),
      ),
    options(
      'Unable to send the account invitation.',
      ({ invited_email }) => `Invitation sent to ${invited_email}. Guardian access remains active until acceptance.`,
    ),
  );
  // There is no check against the latest claim here, so a lost answer is reported as a failure.
  const resend = useAction(
    async ({ id }: AccountClaim) => take(await playerApi.resendAccountClaim(id, accessToken)),
    options(
      'Unable to resend the invitation.',
      () => 'A fresh secure invitation was sent. The previous link no longer works.',
    ),
  );
  // The id is compared too, because the latest claim of the player may be another than the one
  // being cancelled.
  const cancel = useAction(
    async ({ id }: AccountClaim) =>
      take(
        await changeClaim(
          playerId,
          accessToken,
          () => playerApi.cancelAccountClaim(id, accessToken),
          (claim) => claim.id === id && claim.status === 'cancelled',
        ),
      ),
    options('Unable to cancel the invitation.', () => 'The invitation was cancelled. Your access is unchanged.'),
  );

  return {
    isWorking: invite.isRunning || resend.isRunning || cancel.isRunning,
    invite: invite.run,
    resend: resend.run,
    cancel: cancel.run,
  };
}
