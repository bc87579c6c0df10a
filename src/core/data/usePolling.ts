import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

type Load = { isLoading: boolean; reload: () => unknown };

/** Loads again each time that this many ms are over, while the screen is shown. A load that still runs may end first. */
export function usePolling({ isLoading, reload }: Load, period: number) {
  const isShown = useIsFocused();
  const poll = useEffectEvent(() => {
    if (!isLoading) void reload();
  });
  useEffect(() => {
    if (!isShown) return undefined;
    const timer = setInterval(() => poll(), period);
    return () => clearInterval(timer);
  }, [isShown, period]);
}
