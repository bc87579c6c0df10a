import { type QueryKey, useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';

/**
 * Ends a load that still runs when `when` turns true again. It may know nothing of what the user has done meanwhile, and
 * the load that starts now would settle for its answer. Stands before the query, whose own effect starts that load.
 */
export function useNewLoadOnReturn(key: QueryKey, when: boolean) {
  const client = useQueryClient();
  const endRunning = useEffectEvent(() => client.cancelQueries({ queryKey: key, exact: true }));
  useEffect(() => {
    if (when) void endRunning();
  }, [when]);
}
