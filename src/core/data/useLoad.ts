import { useQuery, useQueryClient } from '@tanstack/react-query';

import { errorText } from '@/core/api/errorText';

import { findKnown } from './findKnown';
import { useKept } from './useKept';
import { type LoadArguments, type LoadOptions, useLoadKey } from './useLoadKey';
import { useNewLoadOnReturn } from './useNewLoadOnReturn';

type Beginning<Data> = {
  /** Whether the screen may begin with what another one has got by the same call, until the new answer is there. */
  accepts?: (known: Data) => boolean;
};

/**
 * Loads when the screen opens and whenever an argument changes. Ids come first, then the access token, then an object
 * of options (search, filters): a change of the options alone keeps the old data until the new is there.
 *
 *     const academy = useLoad(academyApi.get, academyId && [academyId], { failure: 'Unable to load the academy.' });
 */
export function useLoad<Args extends readonly unknown[], Data>(
  operation: (...args: Args) => Promise<Data>,
  args: LoadArguments<NoInfer<Args>>,
  { failure = '', when = true, accepts }: LoadOptions & Beginning<NoInfer<Data>> = {},
) {
  const client = useQueryClient();
  const { key, subject, meta } = useLoadKey(args);
  useNewLoadOnReturn(key, when);
  // One by one: the object around them is new at each render, and would make `reload` new for everyone who takes it.
  const { data, error, isFetching, refetch } = useQuery({
    queryKey: key,
    meta: { ...meta, operation },
    queryFn: () => operation(...(args as Args)),
    enabled: Boolean(args) && when,
  });
  const known = accepts && args ? findKnown(client, operation, key, accepts) : undefined;

  /** A load that runs was sent before what comes now, and would bring back the old state. */
  const restart = async () => {
    void client.cancelQueries({ queryKey: key, exact: true });
    await refetch();
  };

  return {
    /** The newest answer; it stays while a reload runs and when that fails. */
    data: useKept(data === undefined ? known : data, subject),
    isLoading: isFetching,
    /** Why the last load failed; none while another one runs. */
    error: error && !isFetching ? errorText(error, failure) : undefined,
    reload: async () => {
      if (args) await restart();
    },
    /** Puts the answer of an action in place, or changes what is loaded by then. */
    put: (answer: Data | ((loaded: Data | undefined) => Data | undefined)) => {
      const isLoading = client.isFetching({ queryKey: key, exact: true }) > 0;
      client.setQueryData(key, answer);
      if (isLoading) void restart();
    },
  };
}
