import { useNavigation } from 'expo-router';

import { type PlayerProfile } from '@/core/api/records/player';
import { appSession } from '@/core/session/appSession';
import { useAuth } from '@/core/session/AuthProvider';

/**
 * Makes a player the active one at the end of what a press has begun. Who has left the screen meanwhile, or switched to
 * another player, goes on with the one that they see: an open checkout would follow, and pay for the wrong child.
 */
export function useActivatePlayer() {
  const screen = useNavigation();
  const { session, setActivePlayer } = useAuth();
  return async (player: PlayerProfile) => {
    if (session && screen.isFocused() && appSession.getState().session?.playerId === session.playerId) {
      await setActivePlayer(player, session.accessToken);
    }
  };
}
