import { playerApi } from '@/core/api/playerApi';
import { useLoad } from '@/core/data/useLoad';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { useAuth } from '@/core/session/AuthProvider';

/**
 * What the active player has done everywhere, also since the screen was left. Its data is absent without a player, and
 * when it can't be loaded.
 */
export function usePlayerHistory() {
  const { session } = useAuth();
  const history = useLoad(playerApi.getHistory, session?.playerId && [session.playerId, session.accessToken], {
    when: useIsWanted(),
  });
  // An older one would tell who has just paid that a plan is missing.
  return { ...history, data: history.error === undefined ? history.data : undefined };
}
