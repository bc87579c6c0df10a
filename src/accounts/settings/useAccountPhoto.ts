import { hasPhotoOfLogin } from '@/accounts/shared/playerPhoto';
import { usePortraitChange } from '@/accounts/shared/usePortraitChange';
import { authApi } from '@/core/api/authApi';
import { playerApi } from '@/core/api/playerApi';
import { type Account } from '@/core/api/records/account';
import { IS_PARTNER_APP } from '@/core/config';
import { imageUpload } from '@/core/device/pickedImage';
import { deletePlayerProfilePhoto, savePlayerProfilePhoto } from '@/core/device/playerPhotos';
import { useAuth } from '@/core/session/AuthProvider';
import { type useTopAlert } from '@/ui/overlay/useTopAlert';

/** The player that the login itself is. It has the photo of the account, on the phone as well. */
const ownPlayerOf = async (accessToken: string) =>
  IS_PARTNER_APP ? undefined : (await playerApi.listMine(accessToken)).find(hasPhotoOfLogin)?.id;

/** Changes the photo of the account. A child who is the active player keeps its own. */
export function useAccountPhoto(
  accessToken: string,
  alert: ReturnType<typeof useTopAlert>,
  onAccount: (account: Account) => void,
) {
  const { updateActivePlayer } = useAuth();

  const take = async (account: Account, playerId?: string) => {
    onAccount(account);
    const { profile_image_url } = account;
    if (playerId) await updateActivePlayer({ id: playerId, profile_image_url }, accessToken);
  };

  return usePortraitChange(
    async (image) => {
      const playerId = await ownPlayerOf(accessToken);
      await take(await authApi.uploadProfileImage(imageUpload(image), accessToken), playerId);
      if (playerId) await savePlayerProfilePhoto(playerId, image.uri);
    },
    async () => {
      const playerId = await ownPlayerOf(accessToken);
      // A login without a photo is given the one on the phone, so that one goes first.
      await deletePlayerProfilePhoto(playerId);
      await take(await authApi.deleteProfileImage(accessToken), playerId);
    },
    alert,
  );
}
