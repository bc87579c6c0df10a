import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

import { onBackAction } from '@/platform/backAction';

/**
 * Does this instead of closing the screen when the phone's back action is used on it, for as long as `isTaken`. It may
 * answer false to let the screen be closed.
 */
export function useBackAction(isTaken: boolean, act: () => boolean | void) {
  const isShown = useIsFocused();
  const go = useEffectEvent(act);
  useEffect(() => (isTaken && isShown ? onBackAction(() => go()) : undefined), [isTaken, isShown]);
}
