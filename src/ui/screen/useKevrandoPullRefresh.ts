/*
 * Ties a view's pull indicator to its handler and to the screen's loading flag.
 */
import { useEffect, useState } from 'react';

import { createPullRefresh, type RefreshHandler } from './pullRefresh';

/** `refreshing` is the screen's own loading flag. */
export function useKevrandoPullRefresh(onRefresh: RefreshHandler | undefined, refreshing: boolean) {
  const [isRefreshing, setIsRefreshing] = useState(false);
  // Made once, so that a refresh and its timer outlast each drawing.
  const [pullRefresh] = useState(() => createPullRefresh(setIsRefreshing));

  useEffect(() => pullRefresh.followScreen(refreshing), [pullRefresh, refreshing]);
  // Hands over `finish` as the cleanup, so no timer outlives the view.
  useEffect(() => pullRefresh.finish, [pullRefresh]);

  return { isRefreshing, handleRefresh: () => onRefresh && pullRefresh.handleRefresh(onRefresh) };
}
