import { type PlayerProfile } from '@/core/api/records/player';
import { appSession } from '@/core/session/appSession';
import { useAuth } from '@/core/session/AuthProvider';

/**
 * Makes a player the active one, or none, at the end of what a press has begun. Who has switched to another player
 * meanwhile stays there: an open checkout would follow, and pay for the wrong child.
 */
export function useActivatePlayer() {
  const { session, setActivePlayer } = useAuth();
  return async (player: PlayerProfile | undefined) => {
    if (session && appSession.getState().session?.playerId === session.playerId) {
      await setActivePlayer(player, session.accessToken);
    }
  };
}
