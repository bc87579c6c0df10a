import { useIsFocused } from 'expo-router';
import { useEffect, useState } from 'react';

import { toIsoDate } from '@/core/calendar';
import { onForeground } from '@/platform/appState';

const PERIOD = 30_000;

/** The time: exact at each return to the screen, and at most half a minute old while that is open. */
export function useTime() {
  const isFocused = useIsFocused();
  const [time, setTime] = useState(() => new Date());
  useEffect(() => {
    if (!isFocused) return undefined;
    // What has just been drawn needn't be drawn again.
    const tick = () => setTime((last) => (Math.abs(Date.now() - last.getTime()) < 1000 ? last : new Date()));
    tick();
    const timer = setInterval(tick, PERIOD);
    const stopListening = onForeground(tick);
    return () => {
      clearInterval(timer);
      stopListening();
    };
  }, [isFocused]);
  return time;
}

/** "2026-03-05" on the phone's calendar, also on a screen that stays open over night. */
export const useToday = () => toIsoDate(useTime());
