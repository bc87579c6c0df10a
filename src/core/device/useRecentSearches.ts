import { useLoad } from '@/core/data/useLoad';
import { useAuth } from '@/core/session/AuthProvider';

import { readRecentSearches, removeRecentSearch, saveRecentSearch, type SearchScope } from './recentSearches';

const load = (scope: SearchScope, _login: number) => readRecentSearches(scope).catch(() => []);

/** What has been searched for on this phone, the newest first. Nobody has to hear of a list that can't be kept. */
export function useRecentSearches(scope: SearchScope) {
  const { session, login } = useAuth();
  const { data: terms = [], put } = useLoad(load, [scope, session ? login : 0]);
  const keep = (changed: Promise<string[]>) => changed.then(put, () => {});
  return {
    terms,
    save: (term: string) => keep(saveRecentSearch(term, scope)),
    remove: (term: string) => keep(removeRecentSearch(term, scope)),
  };
}
