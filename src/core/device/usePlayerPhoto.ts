import { useEffect, useState } from 'react';

import { photoChanges, readPlayerProfilePhoto } from './playerPhotos';

/** The address of the photo that this device keeps for a player, also when it has just been changed elsewhere. */
export function usePlayerPhoto(playerId: string | null | undefined) {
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

  return photo?.playerId === playerId ? photo?.uri : undefined;
}
