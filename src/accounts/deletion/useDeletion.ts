/*
 * Sends the deletion to the backend, removes the photos of the affected players, and tells the
 * user in an alert whose button ends the session. A failure is sorted by its status and then
 * thrown on, so that useAction can report it.
 */
import { useState } from 'react';

import { authApi } from '@/core/api/authApi';
import { ApiError } from '@/core/api/client';
import { useAction } from '@/core/data/useAction';
import { deletePlayerProfilePhoto } from '@/core/device/playerPhotos';
import { useAuth } from '@/core/session/AuthProvider';
import { showAlert } from '@/platform/alertDialog';

const statusOf = (failure: unknown) => (failure instanceof ApiError ? failure.status : undefined);

/** Deletes the login, and ends the session once the user knows. */
export function useDeletion(accessToken: string, reloadPreview: () => Promise<void>) {
  const { completeAccountDeletion, signOut } = useAuth();
  // True once a request has failed with status 0: the account may be gone though no answer came.
  const [mayBeDeleted, noteLostAnswer] = useState(false);

  const end = async () => {
    // The backend knows this login no more, whatever the phone fails to forget.
    await completeAccountDeletion(accessToken).catch(signOut);
  };

  return useAction(
    async (password: string) => {
      try {
        const { affected_player_ids, message } = await authApi.deleteAccount(password, accessToken);
        // A photo that can't be removed is passed over, since the account is deleted by then.
        await Promise.all(affected_player_ids.map((id) => deletePlayerProfilePhoto(id).catch(() => undefined)));
        showAlert('Kevrando account deleted', message, [{ text: 'Done', onPress: () => void end() }]);
      } catch (failure) {
        const status = statusOf(failure);
        if (status === 0) noteLostAnswer(true);
        if (status === 409) await reloadPreview();
        // After a lost answer, a 401 may come from the deletion itself, so the message leaves both
        // outcomes open.
        if (status === 401 && mayBeDeleted) {
          throw new ApiError('You are signed out. Your account is deleted if the first attempt got through.', 401);
        }
        throw failure;
      }
    },
    { failure: 'Unable to delete your account.' },
  );
}
