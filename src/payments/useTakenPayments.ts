import { useState, useSyncExternalStore } from 'react';

import { useLoad } from '@/core/data/useLoad';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { useAuth } from '@/core/session/AuthProvider';

import { type Goods, isOpen, lookUpTakenPayments, paymentFor, takenPayments, unlessSettled } from './takenPayments';

/**
 * Answers how money stands that was taken for goods: the one place from which all screens know it. The backend is asked
 * again whenever the screen is opened, returned to or pulled.
 */
export function useTakenPayments() {
  const { session, login } = useAuth();
  const state = useSyncExternalStore(takenPayments.subscribe, takenPayments.getState);
  const [earlier] = useState(state.all);
  const { reload } = useLoad(lookUpTakenPayments, session && [session.accessToken], { when: useIsWanted() });
  return {
    reload,
    of: (goods: Goods) => paymentFor(goods, state, login),
    /** Not what was settled before this screen was opened: a plan that was bought then may have run out. */
    recentFor: (goods: Goods) => {
      const all = state.all?.filter((taken) => isOpen(taken) || !earlier?.includes(taken));
      return paymentFor(goods, { ...state, all }, login);
    },
    /** Only what the backend has yet to hear of. */
    openFor: (goods: Goods) => unlessSettled(paymentFor(goods, state, login)),
  };
}
