import { useSyncExternalStore } from 'react';

import { todayIso } from '@/core/calendar';
import { onForeground } from '@/platform/appState';

/** "2026-03-05" on the phone's calendar, also on a screen that stays open over night. */
export const useToday = () => useSyncExternalStore(subscribe, todayIso);

function subscribe(onChange: () => void) {
  const stopListening = onForeground(onChange);
  const timer = setInterval(onChange, 60_000);
  return () => {
    stopListening();
    clearInterval(timer);
  };
}
