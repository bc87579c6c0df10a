import { useAuth } from '@/core/session/AuthProvider';

import { useLoad } from './useLoad';

type Load = { isLoading: boolean; error?: string; reload: () => Promise<void> };

/**
 * Of what belongs to a player. A sign-in over a bad network may not have heard for whom the login acts: until that is
 * known, the search for them stands for the load, and nobody is taken for a login without players.
 */
export function usePlayerLoad<Loading extends Load>(load: Loading, playerId: string | undefined, failure: string) {
  const { session, refreshPlayerAccess } = useAuth();
  const isSought = !playerId && session && !session.playerIds;
  const search = useLoad((_token: string) => refreshPlayerAccess(), isSought && [session.accessToken], { failure });
  if (!isSought) return load;
  const { isLoading, error, reload } = search;
  return { ...load, isLoading, error, reload };
}
