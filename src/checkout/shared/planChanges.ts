import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent, useRef, useSyncExternalStore } from 'react';

import { createStore } from '@/core/store';

const { getState, change, subscribe } = createStore({ count: 0 });

/**
 * Marks an operation that buys, pays for or withdraws a plan. Whatever comes of it, the player's plans may be others
 * afterwards: even a payment sheet that was closed leaves a purchase behind.
 *
 *     const withdraw = changesPlans(commerceApi.cancelCashRequest);
 */
export const changesPlans =
  <Args extends unknown[], Result>(operation: (...args: Args) => Promise<Result>) =>
  async (...args: Args) => {
    try {
      return await operation(...args);
    } finally {
      change({ count: getState().count + 1 });
    }
  };

/** Loads a screen's plans once more when it is shown after such operations. */
export function useReloadAfterPlanChanges(reload: () => unknown) {
  const count = useSyncExternalStore(subscribe, () => getState().count);
  const isShown = useIsFocused();
  const known = useRef(count);
  const loadAgain = useEffectEvent(reload);
  useEffect(() => {
    if (!isShown || known.current === count) return;
    known.current = count;
    loadAgain();
  }, [isShown, count]);
}
