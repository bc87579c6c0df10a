import { useEffect, useEffectEvent, useRef } from 'react';

/** Gives what has loaded anew to its form, as soon as nothing is unsaved there. */
export function useTakeUp<Loaded>(
  loaded: Loaded,
  { hasChanged, isSaving }: { hasChanged: boolean; isSaving: boolean },
  put: (loaded: Loaded) => void,
) {
  const taken = useRef(loaded);
  const take = useEffectEvent((newest: Loaded) => {
    if (newest === taken.current) return;
    taken.current = newest;
    put(newest);
  });
  const isFree = !hasChanged && !isSaving;
  useEffect(() => {
    if (isFree) take(loaded);
  }, [loaded, isFree]);
}
