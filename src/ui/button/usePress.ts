import { useRouter } from 'expo-router';

import { openRoute } from '@/core/navigation/routeHelpers';
import { type Route } from '@/core/navigation/routes';

export type PressProps = {
  onPress?: () => void;
  /** Opened over the current screen when there is no `onPress`. */
  href?: Route;
};

/** What a press does: one of the two, or nothing. */
export function usePress({ onPress, href }: PressProps) {
  const router = useRouter();
  return () => {
    if (onPress) onPress();
    else if (href) openRoute(router, href);
  };
}
