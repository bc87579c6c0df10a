import { useEffect, useEffectEvent } from 'react';

/** Gives what has loaded anew at a return to the screen to its form, unless something is unsaved there. */
export function useTakeUp<Loaded>(
  loaded: Loaded,
  { hasChanged, isSaving }: { hasChanged: boolean; isSaving: boolean },
  put: (loaded: Loaded) => void,
) {
  const offer = useEffectEvent((newest: Loaded) => {
    if (!hasChanged && !isSaving) put(newest);
  });
  useEffect(() => offer(loaded), [loaded]);
}
