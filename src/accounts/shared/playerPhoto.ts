import { authApi } from '@/core/api/authApi';
import { playerApi } from '@/core/api/playerApi';
import { type Account } from '@/core/api/records/account';
import { type PlayerProfile } from '@/core/api/records/player';
import { IS_PARTNER_APP } from '@/core/config';
import { type PickedImageUpload, imageUpload } from '@/core/device/pickedImage';
import { deletePlayerProfilePhoto, savePlayerProfilePhoto } from '@/core/device/playerPhotos';

/** A player with the new photo, and the login where it is the photo of both. */
export type Portrayed = { player: PlayerProfile; account?: Account };

/** The photo of who signs in is that of the login. Those of all others never leave the device. */
export const hasPhotoOfLogin = ({ is_self, has_login }: PlayerProfile) => is_self && has_login;

/** The players that the login itself is: more than one where it has taken over another profile. */
export const playersOfLogin = async (accessToken: string) =>
  IS_PARTNER_APP ? [] : (await playerApi.listMine(accessToken)).filter(hasPhotoOfLogin);

/** Hand the answer's player to `updateActivePlayer`. */
export async function savePlayerPhoto(
  player: PlayerProfile,
  image: PickedImageUpload,
  accessToken: string,
): Promise<Portrayed> {
  const account = hasPhotoOfLogin(player)
    ? await authApi.uploadProfileImage(imageUpload(image), accessToken)
    : undefined;
  await savePlayerProfilePhoto(player.id, image.uri, Boolean(account));
  return { player: account ? { ...player, profile_image_url: account.profile_image_url } : player, account };
}

/** Takes the players that the login itself is. */
export async function deletePhotoOfLogin(players: PlayerProfile[], accessToken: string) {
  // A login without a photo is given the one on the device, so that one goes first.
  for (const { id } of players) await deletePlayerProfilePhoto(id);
  return authApi.deleteProfileImage(accessToken);
}

/** On the same terms. */
export async function deletePlayerPhoto(player: PlayerProfile, accessToken: string): Promise<Portrayed> {
  if (!hasPhotoOfLogin(player)) {
    await deletePlayerProfilePhoto(player.id);
    return { player: { ...player, profile_image_url: null } };
  }
  const account = await deletePhotoOfLogin(await playersOfLogin(accessToken), accessToken);
  return { player: { ...player, profile_image_url: account.profile_image_url }, account };
}
