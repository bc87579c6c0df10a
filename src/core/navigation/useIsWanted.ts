import { useIsFocused } from 'expo-router';
import { useState } from 'react';

/**
 * For what a screen loads at each return to it. A screen that is built ahead loads before it is seen, and not again when
 * it is.
 */
export function useIsWanted() {
  const isFocused = useIsFocused();
  const [wasSeen, remember] = useState(isFocused);
  if (isFocused && !wasSeen) remember(true);
  return isFocused || !wasSeen;
}
