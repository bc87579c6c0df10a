import { useEffect, useState, useSyncExternalStore } from 'react';

import { appSession } from '@/core/session/appSession';
import { actsForPlayer } from '@/core/session/roles';

import { photoChanges, readPlayerProfilePhoto } from './playerPhotos';

/**
 * The address of the photo that this device keeps for a player, also when it has just been changed elsewhere. Whoever
 * else uses the phone finds none: for a player without a login it is nobody's but the family's.
 */
export function usePlayerPhoto(wanted: string | null | undefined) {
  const isOwn = useSyncExternalStore(
    appSession.subscribe,
    () => Boolean(wanted) && actsForPlayer(appSession.getState().session, wanted!),
  );
  const playerId = isOwn ? wanted : undefined;
  const [photo, setPhoto] = useState<{ playerId: typeof playerId; uri?: string }>();

  useEffect(() => {
    if (!playerId) return undefined;
    let newest = 0;
    const read = async () => {
      const number = (newest += 1);
      const uri = await readPlayerProfilePhoto(playerId).catch(() => undefined);
      if (number === newest) setPhoto({ playerId, uri });
    };
    void read();
    const stop = photoChanges.subscribe(() => {
      if (photoChanges.getState().playerId === playerId) void read();
    });
    return () => {
      newest = 0;
      stop();
    };
  }, [playerId]);

  return playerId && photo?.playerId === playerId ? photo?.uri : undefined;
}
