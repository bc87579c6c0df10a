import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent, useRef } from 'react';

import { createCount } from '@/core/data/createCount';

const planChanges = createCount();

/**
 * Marks an operation that buys, pays for or withdraws a plan, or a place in a tournament. Whatever comes of it, the
 * player may have others afterwards: even a payment sheet that was closed leaves a purchase behind.
 *
 *     const withdraw = changesPlans(commerceApi.cancelCashRequest);
 */
export const changesPlans =
  <Args extends unknown[], Result>(operation: (...args: Args) => Promise<Result>) =>
  async (...args: Args) => {
    try {
      return await operation(...args);
    } finally {
      planChanges.add();
    }
  };

/**
 * Loads a screen's plans once more when it is shown after such operations. One that loads at each return anyway only has
 * to hear of those that end while it is shown.
 */
export function useReloadAfterPlanChanges(reload: () => unknown, { loadsOnReturn = false } = {}) {
  const count = planChanges.useCount();
  const isShown = useIsFocused();
  const known = useRef(count);
  const loadAgain = useEffectEvent(reload);
  useEffect(() => {
    if (known.current === count || (!isShown && !loadsOnReturn)) return;
    known.current = count;
    if (isShown) loadAgain();
  }, [isShown, count, loadsOnReturn]);
}
