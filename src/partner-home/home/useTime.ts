import { useIsFocused } from 'expo-router';
import { useEffect, useState } from 'react';

const PERIOD = 30_000;

/** The time: exact at each return to the screen, and at most half a minute old while that is open. */
export function useTime() {
  const isFocused = useIsFocused();
  const [time, setTime] = useState(() => new Date());
  useEffect(() => {
    if (!isFocused) return undefined;
    const tick = () => setTime(new Date());
    tick();
    const timer = setInterval(tick, PERIOD);
    return () => clearInterval(timer);
  }, [isFocused]);
  return time;
}
