import { useInfiniteQuery, useQueryClient } from '@tanstack/react-query';

import { errorText } from '@/core/api/errorText';
import { type Page } from '@/core/api/records/page';

import { useKept } from './useKept';
import { type LoadArguments, type LoadOptions, useLoadKey } from './useLoadKey';
import { useNewLoadOnReturn } from './useNewLoadOnReturn';

const reloadsTheFirstPageAlone = { pages: 1 };

/**
 * A list that arrives page by page, each item once. It loads as `useLoad` does; `loadMore` appends the next page.
 *
 *     const loadPlayers = (page: number, academyId: string, accessToken: string, search: { q: string }) => ...
 *     const players = usePagedList(loadPlayers, token && [academyId, token, { q }], { failure: 'Unable to ...' });
 */
export function usePagedList<Args extends readonly unknown[], Item extends { id: string }>(
  loadPage: (page: number, ...args: Args) => Promise<Page<Item>>,
  args: LoadArguments<NoInfer<Args>>,
  { failure = '', moreFailure = failure, when = true }: LoadOptions & { moreFailure?: string } = {},
) {
  const client = useQueryClient();
  const { key, subject } = useLoadKey(args);
  useNewLoadOnReturn(key, when);
  const query = useInfiniteQuery({
    ...reloadsTheFirstPageAlone,
    queryKey: key,
    queryFn: ({ pageParam }) => loadPage(pageParam, ...(args as Args)),
    initialPageParam: 1,
    getNextPageParam: (last: Page<Item>, pages, page: number) =>
      last.data.length > 0 && missing(pages) > 0 ? page + 1 : undefined,
    enabled: Boolean(args) && when,
  });
  const pages = useKept(query.data?.pages, subject) ?? [];
  const isLoadingMore = query.isFetchingNextPage;

  return {
    items: [...new Map(pages.flatMap((page) => page.data).map((item) => [item.id, item])).values()],
    total: totalOf(pages),
    /** How many items the pages to come hold. */
    remaining: query.hasNextPage ? missing(pages) : 0,
    isLoading: query.isFetching && !isLoadingMore,
    isLoadingMore,
    error:
      query.error && !query.isFetching
        ? errorText(query.error, query.isFetchNextPageError ? moreFailure : failure)
        : undefined,
    reload: async () => {
      if (!args) return;
      void client.cancelQueries({ queryKey: key, exact: true });
      await query.refetch();
    },
    loadMore: async () => {
      if (query.hasNextPage && !query.isFetching) await query.fetchNextPage({ cancelRefetch: false });
    },
  };
}

const received = (pages: Page<unknown>[]) => pages.reduce((count, page) => count + page.data.length, 0);

/** What the newest page says that says anything; else there is no more than what has come. */
const totalOf = (pages: Page<unknown>[]) => pages.findLast(({ meta }) => meta)?.meta?.total ?? received(pages);

const missing = (pages: Page<unknown>[]) => totalOf(pages) - received(pages);
