import { useEffect, useEffectEvent } from 'react';

import { type useTopAlert } from './useTopAlert';

/** Tells why a load has failed that leaves on the screen what was there before. */
export function useReloadAlert(error: string | undefined, { showError }: ReturnType<typeof useTopAlert>) {
  const tell = useEffectEvent((reason: string) => showError(reason));
  useEffect(() => {
    if (error !== undefined) tell(error);
  }, [error]);
}
