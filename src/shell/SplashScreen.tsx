import { useFocusEffect, useRouter } from 'expo-router';
import { useState } from 'react';

import { APP_VARIANT } from '@/core/config';
import { startRoute } from '@/core/navigation/access';
import { addressOf } from '@/core/navigation/address';
import { useAuth } from '@/core/session/AuthProvider';
import { blendInto } from '@/platform/blend';

import { Brand, DURATION } from './Brand';
import { launchedAt } from './launch';

/** In ms, what remains at least after the session has changed. */
const SHORTEST = 350;

/**
 * Shows the brand, and leads to the user's start route: from the opening of the app, from an unknown address, and when
 * the session has closed every other screen.
 */
export function SplashScreen() {
  const router = useRouter();
  const { session } = useAuth();
  const [openedAt] = useState(launchedAt);

  // Both outlast a session that is merely renewed: each call of `prefetch` builds the screen anew.
  const isSignedIn = session !== undefined;
  const destination = addressOf(startRoute({ session, edition: APP_VARIANT }));

  useFocusEffect(() => {
    // It loads while the brand moves.
    if (isSignedIn) router.prefetch(destination);
    const wait = Math.max(DURATION - (Date.now() - openedAt), SHORTEST);
    const departure = setTimeout(() => blendInto(() => router.dismissTo(destination)), wait);
    return () => clearTimeout(departure);
  });

  return <Brand since={openedAt} />;
}
