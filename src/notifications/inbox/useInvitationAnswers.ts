/*
 * Sends the user's answer to an invitation and carries the outcome into the listed notifications.
 * Both kinds of answer run through one shared sequence: send, set the status on the row, mark it
 * read, reload the list. A failed send skips the rest of that sequence and ends in a message
 * instead. Since the user can leave the screen or sign out while a request is under way, focus and
 * login are looked at again when its outcome arrives.
 */
import { useNavigation } from 'expo-router';
import { useState } from 'react';

import { errorText } from '@/core/api/errorText';
import { notificationApi } from '@/core/api/notificationApi';
import { type Notification } from '@/core/api/records/notification';
import { tournamentApi } from '@/core/api/tournamentApi';
import { unlessDone } from '@/core/data/unlessDone';
import { appSession } from '@/core/session/appSession';
import { useAuth } from '@/core/session/AuthProvider';
import { openAcademy } from '@/core/session/openAcademy';
import { showAlert } from '@/platform/alertDialog';
import { acceptInvitation, declineInvitation } from '@/staff/shared/answerInvitation';
import { type useTopAlert } from '@/ui/overlay/useTopAlert';

import { type Inbox } from './useInbox';

/** Answers invitations inside the inbox, and tells how that went. */
export function useInvitationAnswers(
  { reload, markRead, setStatus, say }: Inbox,
  { show, showError, hide }: ReturnType<typeof useTopAlert>,
  accessToken: string,
) {
  const screen = useNavigation();
  const { login } = useAuth();
  const [answering, setAnswering] = useState<string[]>([]);

  /** Somebody else has signed in since the answer was sent. */
  const isOver = () => appSession.getState().login !== login;

  /** A failure must not get lost with the screen. */
  const complain = (message: string) => {
    // With the screen in front the message appears in it; after leaving it, the same login gets a
    // platform alert; under another login nothing is shown.
    if (screen.isFocused()) showError(message);
    else if (!isOver()) showAlert(message);
  };

  /** Goes on in the academy whose invitation has been accepted, unless the user has gone on to something else. */
  const enter = async (academyId: string) => {
    const isWanted = () => screen.isFocused() && !isOver();
    const failure = 'Invite accepted, but the academy could not be opened.';
    const fail = (reason: string) => isWanted() && showError(reason);
    try {
      // A false result and a thrown error both end in a message here and not in a rejection, so an
      // academy that fails to open doesn't turn an accepted invitation into a failed answer.
      if (await openAcademy(academyId, { isWanted })) show('Staff invite accepted. Academy access is active.');
      else fail(failure);
    } catch (reason) {
      fail(errorText(reason, failure));
    }
  };

  /** One answer at a time for each invitation. */
  const answer = async (notification: Notification, send: (invitationId: string) => Promise<string>) => {
    const invitationId = notification.related_entity_id;
    if (!invitationId || answering.includes(invitationId)) return;
    const finish = async () => {
      setStatus(notification.id, await send(invitationId));
      // The answer has already gone through, so a failure to mark the row read is swallowed and
      // the reload still follows.
      if (notification.read_at == null) await markRead(notification.id).catch(() => undefined);
      await reload();
    };
    // Updated from the previous list, because answers to other invitations may start or finish in
    // between.
    setAnswering((others) => [...others, invitationId]);
    hide();
    say();
    await finish().finally(() => setAnswering((others) => others.filter((other) => other !== invitationId)));
  };

  return {
    /** The invitations whose answers are on their way. */
    answering,
    enter,

    answerTournament: (notification: Notification, accept: boolean) =>
      answer(notification, async (invitationId) => {
        const wanted = accept ? 'accepted' : 'declined';
        const send = async () => {
          const entry = await tournamentApi.acceptInvitation(invitationId, accept, accessToken);
          // The backend's status for this participant wins over the requested one; when the entry
          // doesn't list the participant, accepting yields 'accepted'.
          return entry.participants.find(({ id }) => id === invitationId)?.status ?? wanted;
        };
        return unlessDone(send(), async () => {
          const { notifications } = await notificationApi.list(accessToken);
          const latest = notifications.find(({ id }) => id === notification.id);
          // Having failed to hear back doesn't prove that the answer was lost: if the listing
          // already shows 'accepted' after an accept, that counts; a different status gives
          // undefined.
          return latest?.related_entity_status === wanted ? wanted : undefined;
        });
      }).catch((reason) => {
        const message = errorText(reason, 'Unable to respond to tournament request.');
        say(message);
        // That stands at the top of the list, perhaps far away from the invitation.
        complain(message);
      }),

    answerStaff: (notification: Notification, accept: boolean) =>
      answer(notification, async (invitationId) => {
        if (accept) {
          // The status is returned after the attempt to enter the academy, so the row changes and
          // the list reloads once that attempt is over.
          await enter((await acceptInvitation(invitationId, accessToken, notification.academy_id)) ?? '');
          return 'accepted';
        }
        await declineInvitation(invitationId, accessToken);
        show('Staff invite rejected.');
        return 'declined';
      }).catch((reason) => complain(errorText(reason, `Unable to ${accept ? 'accept' : 'reject'} the staff invite.`))),
  };
}
