import { useRoute } from 'expo-router/react-navigation';
import { useState } from 'react';

/**
 * For a screen that is opened again while it stays on its tab: `apply` takes up what it was opened for, each time, also
 * when that is the same again.
 *
 *     const [view, setView] = useState(wanted);
 *     useOpening(() => setView(wanted));
 */
export function useOpening(apply: () => void) {
  const { params: opening } = useRoute();
  const [applied, setApplied] = useState(opening);
  if (opening === applied) return;
  setApplied(opening);
  apply();
}
