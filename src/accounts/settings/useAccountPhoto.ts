/*
 * Carries a new or deleted account photo over to the player profiles that are the login itself.
 */
import { deletePhotoOfLogin, playersOfLogin } from '@/accounts/shared/playerPhoto';
import { usePortraitChange } from '@/accounts/shared/usePortraitChange';
import { authApi } from '@/core/api/authApi';
import { type Account } from '@/core/api/records/account';
import { type PlayerProfile } from '@/core/api/records/player';
import { imageUpload } from '@/core/device/pickedImage';
import { savePlayerProfilePhoto } from '@/core/device/playerPhotos';
import { useAuth } from '@/core/session/AuthProvider';
import { type useTopAlert } from '@/ui/overlay/useTopAlert';

/** Changes the photo of the account. A child who is the active player keeps its own. */
export function useAccountPhoto(
  accessToken: string,
  alert: ReturnType<typeof useTopAlert>,
  onAccount: (account: Account) => void,
) {
  const { updateActivePlayer } = useAuth();

  // Shared by both changes: first the caller gets the account, then the players get its photo
  // address, one after another.
  const take = async (account: Account, players: PlayerProfile[]) => {
    onAccount(account);
    const { profile_image_url } = account;
    for (const { id } of players) await updateActivePlayer({ id, profile_image_url }, accessToken);
  };

  // The players are listed before anything changes, so a failed listing leaves the photo as it
  // was. After an upload the picture is also saved on the device for each of them. Where the list
  // is empty, only the account changes.
  return usePortraitChange(
    async (image) => {
      const players = await playersOfLogin(accessToken);
      await take(await authApi.uploadProfileImage(imageUpload(image), accessToken), players);
      for (const { id } of players) await savePlayerProfilePhoto(id, image.uri, true);
    },
    async () => {
      const players = await playersOfLogin(accessToken);
      await take(await deletePhotoOfLogin(players, accessToken), players);
    },
    alert,
  );
}
