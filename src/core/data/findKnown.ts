import { hashKey, type QueryClient, type QueryKey } from '@tanstack/react-query';

/** The newest answer to the same call that another screen of the login still has, if it will do. */
export function findKnown<Args extends readonly unknown[], Data>(
  client: QueryClient,
  operation: (...args: Args) => Promise<Data>,
  key: QueryKey,
  accepts: (known: Data) => boolean,
) {
  const call = hashKey(withoutScreen(key));
  const answers = client.getQueryCache().findAll({
    predicate: ({ meta, queryKey }) => meta?.operation === operation && hashKey(withoutScreen(queryKey)) === call,
  });
  const [newest] = answers.sort((one, other) => other.state.dataUpdatedAt - one.state.dataUpdatedAt);
  const known = newest?.state.data as Data | undefined;
  return known !== undefined && accepts(known) ? known : undefined;
}

const withoutScreen = ([_screen, ...values]: QueryKey) => values;
