import { ApiError } from '@/core/api/client';
import { playerApi } from '@/core/api/playerApi';

export type PlayerEnd = 'deleted' | 'handed_over';

const ends: Partial<Record<number, PlayerEnd>> = { 403: 'handed_over', 404: 'deleted' };

/**
 * What has become of a player whom the login has lost: the backend refuses to tell of a profile that is gone, and of one
 * that is somebody else's, in different ways.
 */
export async function findPlayerEnd(playerId: string, accessToken: string) {
  try {
    await playerApi.getAccountClaim(playerId, accessToken);
    return undefined;
  } catch (refusal) {
    const end = refusal instanceof ApiError && ends[refusal.status];
    if (!end) throw refusal;
    return end;
  }
}
