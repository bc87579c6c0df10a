import { findPlayerEnd, type PlayerEnd } from '@/accounts/shared/findPlayerEnd';
import { playerApi } from '@/core/api/playerApi';
import { type PlayerProfile } from '@/core/api/records/player';
import { unlessDone } from '@/core/data/unlessDone';
import { deletePlayerProfilePhoto } from '@/core/device/playerPhotos';

/**
 * Deletes a player of the login. One who is gone already was deleted by an attempt whose answer was lost, or has taken
 * the profile over. Answers whom the login has left, and what the user is told.
 */
export async function deleteProfile(
  player: PlayerProfile,
  known: PlayerProfile[],
  password: string,
  accessToken: string,
) {
  const { title = 'Player profile deleted', message }: End = await unlessDone<End>(
    playerApi.delete(player.id, password, accessToken),
    () => findEnd(player, accessToken),
  );
  const isOther = ({ id }: PlayerProfile) => id !== player.id;
  const players = await playerApi.listMine(accessToken).catch(() => known.filter(isOther));
  await deletePlayerProfilePhoto(player.id).catch(() => undefined);
  return { players, title, message };
}

type End = { title?: string; message: string };

async function findEnd({ id, full_name }: PlayerProfile, accessToken: string) {
  const ends: Record<PlayerEnd, End> = {
    handed_over: {
      title: 'Player profile handed over',
      message: `${full_name} has taken over this profile meanwhile. It was not deleted.`,
    },
    deleted: { message: `${full_name}’s profile has been deleted.` },
  };
  const end = await findPlayerEnd(id, accessToken);
  return end && ends[end];
}
