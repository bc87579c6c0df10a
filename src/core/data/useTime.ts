import { useIsFocused } from 'expo-router';
import { useEffect, useState } from 'react';

import { toIsoDate } from '@/core/calendar';
import { onForeground } from '@/platform/appState';

const PERIOD = 30_000;

/** The time: exact at each return to the screen and at each whole minute, and at most half a minute old between them. */
export function useTime() {
  const isFocused = useIsFocused();
  const [time, setTime] = useState(() => new Date());
  useEffect(() => {
    if (!isFocused) return undefined;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const tick = () => {
      const now = new Date();
      // What has just been drawn needn't be drawn again.
      setTime((last) => (inSeconds(last) === inSeconds(now) ? last : now));
      clearTimeout(timer);
      // On the stroke itself, what closes then is still open.
      timer = setTimeout(tick, PERIOD + 10 - (now.getTime() % PERIOD));
    };
    tick();
    const stopListening = onForeground(tick);
    return () => {
      clearTimeout(timer);
      stopListening();
    };
  }, [isFocused]);
  return time;
}

const inSeconds = (time: Date) => Math.floor(time.getTime() / 1000);

/** "2026-03-05" on the phone's calendar, also on a screen that stays open over night. */
export const useToday = () => toIsoDate(useTime());
