import { useEffect, useEffectEvent } from 'react';

import { type Tournament } from '@/core/api/records/tournament';
import { tournamentApi } from '@/core/api/tournamentApi';
import { todayIso } from '@/core/calendar';
import { type LoadOptions } from '@/core/data/useLoadKey';
import { type PageRequest, usePagedList } from '@/core/data/usePagedList';
import { appendUniqueById } from '@/core/domain/lists';

/** The day of a tournament that has yet to come. */
type Since = 'start_from' | 'end_from';

const loadPage = ({ page }: PageRequest, since: Since, sport_type: string | undefined, search?: { q: string }) =>
  tournamentApi.listPage({ [since]: todayIso(), sport_type, ...search, page });

type Search = {
  since: Since;
  sport?: string;
  /** As it is being typed, and what of it the backend is asked for. */
  text: string;
  q: string;
  isHit: (tournament: Tournament, text: string) => boolean;
};

/**
 * The tournaments to come, page by page. Of a search, the hits among those that are loaded show at once, while the
 * backend looks for it among all.
 */
export function useTournamentSearch({ since, sport, text, q, isHit }: Search, options: LoadOptions) {
  const all = usePagedList(loadPage, [since, sport], options);
  const found = usePagedList(loadPage, q !== '' && [since, sport, { q }], options);

  const isAsked = text.trim() === q;
  const { newestPage, hasMore, moreError, loadMore } = found;
  // The backend may look at more than is shown here.
  const hasHits = newestPage?.data.some((tournament) => isHit(tournament, text));
  const pageWithoutHits = isAsked && hasMore && moreError === undefined && !hasHits ? newestPage : undefined;
  const loadNext = useEffectEvent(loadMore);
  useEffect(() => {
    if (pageWithoutHits) void loadNext();
  }, [pageWithoutHits]);

  if (text.trim() === '') return { ...all, isSearching: false, searchError: undefined };

  const items = appendUniqueById(all.items, found.items).filter((tournament) => isHit(tournament, text));
  const isEmpty = items.length === 0;
  /** The first hits among all others are on their way. */
  const isSearching = !isAsked || found.isLoading;
  const areHitsComing = isSearching || pageWithoutHits !== undefined;
  return {
    items,
    isSearching,
    /** Why they didn't come: what is loaded may lack the best of them. */
    searchError: found.error,
    isLoading: all.isLoading || (isEmpty && areHitsComing),
    error: all.error ?? (isEmpty ? (found.error ?? moreError) : undefined),
    hasMore,
    isLoadingMore: areHitsComing || found.isLoadingMore,
    moreError: found.error ?? moreError,
    loadMore: found.error === undefined ? loadMore : found.reload,
    reload: () => Promise.all([all.reload(), found.reload()]),
  };
}
