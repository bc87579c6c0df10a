import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useState, useSyncExternalStore } from 'react';

import { ensureForegroundLocationAccess } from '@/core/device/locationAccess';
import { onForeground } from '@/platform/appState';
import { currentPosition, findAddresses, lastPosition } from '@/platform/location';

import { createPlayerLocation } from './playerLocation';

/** Where the player is. Looks again at each return to the screen, and asks for what it needs. */
export function usePlayerLocation() {
  const [location] = useState(() =>
    createPlayerLocation({
      ensureAccess: ensureForegroundLocationAccess,
      lastPosition,
      currentPosition,
      findAddresses,
    }),
  );
  useEffect(() => void location.prepare(), [location]);
  useFocusEffect(
    useCallback(() => {
      void location.locate(true);
      return onForeground(() => void location.locate(true));
    }, [location]),
  );
  return { ...useSyncExternalStore(location.subscribe, location.getState), locate: location.locate };
}
