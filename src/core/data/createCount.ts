import { useSyncExternalStore } from 'react';

import { createStore } from '@/core/store';

/** Counts what has happened anywhere in the app, for those who load anew after it. */
export function createCount() {
  const { getState, change, subscribe } = createStore({ count: 0 });
  return {
    add: () => change({ count: getState().count + 1 }),
    useCount: () => useSyncExternalStore(subscribe, getState).count,
  };
}
