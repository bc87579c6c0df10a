import { existingPlayerIn } from '@/accounts/shared/duplicatePlayer';
import { ApiError } from '@/core/api/client';
import { playerApi } from '@/core/api/playerApi';
import { type NewPlayer, type PlayerProfile } from '@/core/api/records/player';

export const findPlayer = async (playerId: string, accessToken: string) =>
  (await playerApi.listMine(accessToken)).find(({ id }) => id === playerId);

/**
 * Links minors to the login. An attempt may have succeeded although its answer never came, or although what followed it
 * has failed. When the next one with the same details is refused for that, it goes on with the minor that is there.
 */
export function createLinking() {
  let begun = '';
  return async (minor: NewPlayer, accessToken: string): Promise<PlayerProfile> => {
    const details = JSON.stringify(minor);
    const isRepeated = begun === details;
    begun = details;
    try {
      return await playerApi.create(minor, accessToken);
    } catch (failure) {
      const existingId = isRepeated && existingPlayerIn(failure);
      const existing = existingId ? await findPlayer(existingId, accessToken) : undefined;
      if (existing) return existing;
      if (failure instanceof ApiError && failure.status >= 400 && failure.status < 500) begun = '';
      throw failure;
    }
  };
}
