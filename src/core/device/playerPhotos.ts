import { readText } from '@/platform/secureStore';

const recordKey = (playerId: string) => `kevrando.player.profilePhoto.${playerId}`;

/** The address of the photo that this device keeps for the player. For a player without a login it is the only one. */
export async function readPlayerProfilePhoto(playerId: string | null | undefined) {
  return playerId ? readText(recordKey(playerId)) : undefined;
}
