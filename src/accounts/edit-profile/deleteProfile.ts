import { playerApi } from '@/core/api/playerApi';
import { type PlayerProfile } from '@/core/api/records/player';
import { deletePlayerProfilePhoto } from '@/core/device/playerPhotos';

/**
 * Deletes a player of the login. One who is gone already was deleted by an attempt whose answer was lost. Answers whom
 * the login has left, and what the user is told.
 */
export async function deleteProfile(
  player: PlayerProfile,
  known: PlayerProfile[],
  password: string,
  accessToken: string,
) {
  const isOther = ({ id }: PlayerProfile) => id !== player.id;
  let message = `${player.full_name}’s profile has been deleted.`;
  let players = known.filter(isOther);
  try {
    ({ message } = await playerApi.delete(player.id, password, accessToken));
    players = await playerApi.listMine(accessToken).catch(() => players);
  } catch (failure) {
    const left = await playerApi.listMine(accessToken).catch(() => [player]);
    if (!left.every(isOther)) throw failure;
    players = left;
  }
  await deletePlayerProfilePhoto(player.id).catch(() => undefined);
  return { players, message };
}
