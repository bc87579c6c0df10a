import { useLocalSearchParams } from 'expo-router';

import { routeParam } from './routeHelpers';

/** The parameters that the screen was opened with; of one that is given more than once, the first. */
export function useRouteParams<Params extends Record<string, string | undefined>>() {
  const params = Object.entries(useLocalSearchParams());
  return Object.fromEntries(params.map(([name, value]) => [name, routeParam(value)])) as Params;
}
