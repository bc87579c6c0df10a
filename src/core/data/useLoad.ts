import { useQuery, useQueryClient } from '@tanstack/react-query';

import { errorText } from '@/core/api/errorText';

import { useKept } from './useKept';
import { type LoadArguments, type LoadOptions, useLoadKey } from './useLoadKey';
import { useNewLoadOnReturn } from './useNewLoadOnReturn';

/**
 * Loads when the screen opens and whenever an argument changes. Ids come first, then the access token, then an object
 * of options (search, filters): a change of the options alone keeps the old data until the new is there.
 *
 *     const academy = useLoad(academyApi.get, academyId && [academyId], { failure: 'Unable to load the academy.' });
 */
export function useLoad<Args extends readonly unknown[], Data>(
  operation: (...args: Args) => Promise<Data>,
  args: LoadArguments<NoInfer<Args>>,
  { failure = '', when = true }: LoadOptions = {},
) {
  const client = useQueryClient();
  const { key, subject } = useLoadKey(args);
  useNewLoadOnReturn(key, when);
  const query = useQuery({
    queryKey: key,
    queryFn: () => operation(...(args as Args)),
    enabled: Boolean(args) && when,
  });

  /** A load that runs was sent before what comes now, and would bring back the old state. */
  const restart = async () => {
    void client.cancelQueries({ queryKey: key, exact: true });
    await query.refetch();
  };

  return {
    /** The newest answer; it stays while a reload runs and when that fails. */
    data: useKept(query.data, subject),
    isLoading: query.isFetching,
    /** Why the last load failed; none while another one runs. */
    error: query.error && !query.isFetching ? errorText(query.error, failure) : undefined,
    reload: async () => {
      if (args) await restart();
    },
    /** Puts the answer of an action in place. */
    put: (data: Data) => {
      const isLoading = client.isFetching({ queryKey: key, exact: true }) > 0;
      client.setQueryData(key, data);
      if (isLoading) void restart();
    },
  };
}
