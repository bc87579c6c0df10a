import { type InfiniteData, useInfiniteQuery, useQueryClient } from '@tanstack/react-query';

import { errorText } from '@/core/api/errorText';
import { type Page } from '@/core/api/records/page';
import { appendUniqueById } from '@/core/domain/lists';

import { useKept } from './useKept';
import { type LoadArguments, type LoadOptions, useLoadKey } from './useLoadKey';
import { useNewLoadOnReturn } from './useNewLoadOnReturn';

/** The page that is wanted: its number, and the cursor that the page before it has brought. */
export type PageRequest = { page: number; cursor?: string };

const first: PageRequest = { page: 1 };

/**
 * A list that arrives page by page, each item once. It loads as `useLoad` does; `loadMore` appends the next page. Who
 * comes back to it finds as many pages as there were; a `reload` begins with the first again.
 *
 *     const loadPlayers = ({ page }: PageRequest, academyId: string, accessToken: string, search: { q: string }) => ...
 *     const players = usePagedList(loadPlayers, token && [academyId, token, { q }], { failure: 'Unable to ...' });
 */
export function usePagedList<Args extends readonly unknown[], Answer extends Page<{ id: string }>>(
  loadPage: (wanted: PageRequest, ...args: Args) => Promise<Answer>,
  args: LoadArguments<NoInfer<Args>>,
  { failure = '', moreFailure = failure, when = true }: LoadOptions & { moreFailure?: string } = {},
) {
  type Item = Answer['data'][number];

  const client = useQueryClient();
  const { key, about, subject, meta } = useLoadKey(args);
  useNewLoadOnReturn(key, when);
  const query = {
    queryKey: key,
    meta,
    queryFn: ({ pageParam }: { pageParam: PageRequest }) => loadPage(pageParam, ...(args as Args)),
    initialPageParam: first,
    getNextPageParam: (_last: Answer, pages: Answer[], request: PageRequest) => requestAfter(pages, request),
  };
  const { data, error, isFetching, isFetchingNextPage, isFetchNextPageError, hasNextPage, refetch, fetchNextPage } =
    useInfiniteQuery({ ...query, enabled: Boolean(args) && when });
  const pages = useKept(data?.pages, subject) ?? [];
  const failed = error && !isFetching ? error : undefined;

  /** A load that runs was sent before what comes now, and would bring back the old state. */
  const restart = async (load: () => Promise<unknown>) => {
    void client.cancelQueries({ queryKey: about });
    await load();
  };

  /** Changes what is listed by now, perhaps long after the render that it was called from. */
  const edit = (change: (pages: Answer[]) => Answer[]) => {
    const running = client.getQueryCache().find({ queryKey: about, exact: false, fetchStatus: 'fetching' });
    client.setQueriesData<InfiniteData<Answer>>(
      { queryKey: about },
      (listed) => listed && { ...listed, pages: change(listed.pages) },
    );
    if (running) void restart(running.state.fetchMeta?.fetchMore ? fetchNextPage : refetch);
  };

  return {
    items: itemsIn<Item>(pages),
    /** It may say more than its items. */
    newestPage: pages.at(-1),
    total: totalOf(pages),
    hasMore: hasNextPage,
    /** How many items the pages to come hold, where the backend tells. */
    remaining: hasNextPage ? missing(pages) : 0,
    isLoading: isFetching && !isFetchingNextPage,
    isLoadingMore: isFetchingNextPage,
    error: failed && !isFetchNextPageError ? errorText(failed, failure) : undefined,
    /** Why the next page didn't come; the others stay. */
    moreError: failed && isFetchNextPageError ? errorText(failed, moreFailure) : undefined,
    reload: async () => {
      // Its failure shows as that of any other load.
      if (args) await restart(() => client.fetchInfiniteQuery({ ...query, pages: 1 }).catch(() => undefined));
    },
    loadMore: async () => {
      if (!hasNextPage || client.isFetching({ queryKey: key, exact: true }) > 0) return;
      const { data: listed } = await fetchNextPage({ cancelRefetch: false });
      if (listed && hasMoved(listed.pages)) await refetch();
    },
    edit,
    change: (id: string, changes: Partial<Item>) =>
      edit((listed) =>
        listed.map((page) => ({
          ...page,
          data: page.data.map((item) => (item.id === id ? { ...item, ...changes } : item)),
        })),
      ),
    remove: (id: string) => {
      edit((listed) => without(listed, id));
      // The items of numbered pages have moved up, and the next page would skip one.
      if (hasNextPage && !pages.at(-1)?.next_cursor) void restart(refetch);
    },
  };
}

function requestAfter(pages: Page<unknown>[], { page }: PageRequest): PageRequest | undefined {
  const last = pages.at(-1)!;
  const hasMore = last.has_more ?? (last.data.length > 0 && missing(pages) > 0);
  // oxlint-disable-next-line eqeqeq -- Numbered pages have no cursor, and go on without.
  if (!hasMore || last.next_cursor === null) return undefined;
  return { page: page + 1, cursor: last.next_cursor };
}

/** Each once, although a list that grows meanwhile moves some to a later page. */
const itemsIn = <Item extends { id: string }>(pages: Page<Item>[]) =>
  appendUniqueById(
    [],
    pages.flatMap(({ data }) => data),
  );

/** Between numbered pages items are missing when others have come to the list, or left it, since the page before. */
function hasMoved(pages: Page<unknown>[]) {
  const [before, last] = pages.slice(-2).map(({ meta }) => meta?.total);
  return before != null && last != null && last !== before && !pages.at(-1)?.next_cursor;
}

function without<Answer extends Page<{ id: string }>>(pages: Answer[], id: string) {
  const isListed = pages.some(({ data }) => data.some((item) => item.id === id));
  return pages.map((page) => ({
    ...page,
    data: page.data.filter((item) => item.id !== id),
    ...(isListed && page.meta?.total != null && { meta: { ...page.meta, total: page.meta.total - 1 } }),
  }));
}

const received = (pages: Page<unknown>[]) => pages.reduce((count, page) => count + page.data.length, 0);

/** What the newest page says that says anything; else there is no more than what has come. */
const totalOf = (pages: Page<unknown>[]) =>
  pages.findLast(({ meta }) => meta?.total != null)?.meta?.total ?? received(pages);

const missing = (pages: Page<unknown>[]) => totalOf(pages) - received(pages);
