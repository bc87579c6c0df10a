import { deletePlayerPhoto, type Portrayed, savePlayerPhoto } from '@/accounts/shared/playerPhoto';
import { usePortraitChange } from '@/accounts/shared/usePortraitChange';
import { type Account } from '@/core/api/records/account';
import { type PlayerProfile } from '@/core/api/records/player';
import { useAuth } from '@/core/session/AuthProvider';
import { type useTopAlert } from '@/ui/overlay/useTopAlert';

/** Changes the photo of a player, who may not be the active one any more when that ends. */
export function usePlayerPhotoChange(
  player: PlayerProfile | undefined,
  alert: ReturnType<typeof useTopAlert>,
  onAccount: (account: Account) => void,
) {
  const { session, updateActivePlayer } = useAuth();

  const change = async (portray: (whom: PlayerProfile, accessToken: string) => Promise<Portrayed>) => {
    if (!player || !session) return;
    const { accessToken } = session;
    const {
      player: { id, profile_image_url },
      account,
    } = await portray(player, accessToken);
    if (account) onAccount(account);
    // The name may have been edited meanwhile.
    await updateActivePlayer({ id, profile_image_url }, accessToken);
  };

  return usePortraitChange(
    (image) => change((whom, accessToken) => savePlayerPhoto(whom, image, accessToken)),
    () => change(deletePlayerPhoto),
    alert,
  );
}
