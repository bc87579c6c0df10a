import { usePathname } from 'expo-router';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { PICTURE_DELAY, releaseSplash } from '@/platform/splash';

import { Brand } from './Brand';
import { endLaunch, launchedAt } from './launch';

/** In ms, how long an opened link may leave the system's own splash: a session may have to be renewed first. */
const PATIENCE = 200;

/** Moves the brand while nobody knows yet who is signed in. The splash screen goes on with it. */
export function LaunchCover({ isLoading }: { isLoading: boolean }) {
  const isAtStart = usePathname() === '/';
  const [openedAt] = useState(launchedAt);
  const [isDrawn, setDrawn] = useState(PICTURE_DELAY === 0);

  // Other screens come in the place of the system's splash, most of them at once.
  const patience = isLoading && !isAtStart ? PATIENCE : 0;
  useEffect(() => {
    const release = setTimeout(releaseSplash, patience);
    return () => clearTimeout(release);
  }, [patience]);

  useEffect(() => {
    if (isLoading) return undefined;
    endLaunch();
    const drawing = setTimeout(() => setDrawn(true), PICTURE_DELAY);
    return () => clearTimeout(drawing);
  }, [isLoading]);

  if (!isLoading && (isDrawn || !isAtStart)) return null;
  return (
    <View style={StyleSheet.absoluteFill}>
      <Brand since={openedAt} />
    </View>
  );
}
