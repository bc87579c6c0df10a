import { useNavigation, useRouter } from 'expo-router';
import { useEffect, useState } from 'react';

import { popRoute } from '@/core/navigation/routeHelpers';

/** Goes back that many milliseconds later, if the user hasn't done so by then: there is something to read first. */
export function useLateLeave() {
  const router = useRouter();
  const screen = useNavigation();
  const [asked, ask] = useState<{ delay: number }>();
  useEffect(() => {
    if (!asked) return undefined;
    const timer = setTimeout(() => screen.isFocused() && popRoute(router), asked.delay);
    return () => clearTimeout(timer);
  }, [asked, router, screen]);
  return (delay: number) => ask({ delay });
}
