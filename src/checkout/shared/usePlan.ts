import { playerApi } from '@/core/api/playerApi';
import { useLoad } from '@/core/data/useLoad';
import { usePlayerLoad } from '@/core/data/usePlayerLoad';
import { type RouteParams } from '@/core/navigation/routes';
import { useAuth } from '@/core/session/AuthProvider';

import { enrollmentWith } from './playerHistory';

/** The plan that an address names, in the history of its player: the active one, unless the address names another. */
export function usePlan({ playerId, enrollmentId }: RouteParams<'/history'>, failure: string) {
  const { session } = useAuth();
  const owner = playerId || session?.playerId;
  const history = useLoad(playerApi.getHistory, owner && session && [owner, session.accessToken], {
    failure,
    accepts: (known) => enrollmentWith(known, enrollmentId) !== undefined,
  });
  return {
    playerId: owner,
    history: usePlayerLoad(history, owner, failure),
    enrollment: enrollmentWith(history.data, enrollmentId),
  };
}
