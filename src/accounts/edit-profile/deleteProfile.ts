import { playerApi } from '@/core/api/playerApi';
import { type PlayerProfile } from '@/core/api/records/player';
import { unlessDone } from '@/core/data/unlessDone';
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
  const { message } = await unlessDone(playerApi.delete(player.id, password, accessToken), async () => {
    const left = await playerApi.listMine(accessToken);
    return left.every(isOther) ? { message: `${player.full_name}’s profile has been deleted.` } : undefined;
  });
  const players = await playerApi.listMine(accessToken).catch(() => known.filter(isOther));
  await deletePlayerProfilePhoto(player.id).catch(() => undefined);
  return { players, message };
}
