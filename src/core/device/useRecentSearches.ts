import { useLoad } from '@/core/data/useLoad';

import { readRecentSearches, removeRecentSearch, saveRecentSearch, type SearchScope } from './recentSearches';

const load = (scope: SearchScope) => readRecentSearches(scope).catch(() => []);

/** What has been searched for on this phone, the newest first. Nobody has to hear of a list that can't be kept. */
export function useRecentSearches(scope: SearchScope) {
  const { data: terms = [], put } = useLoad(load, [scope]);
  const keep = (changed: Promise<string[]>) => changed.then(put, () => {});
  return {
    terms,
    save: (term: string) => keep(saveRecentSearch(term, scope)),
    remove: (term: string) => keep(removeRecentSearch(term, scope)),
  };
}
