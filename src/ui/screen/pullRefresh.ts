/** In ms. Grace and cap together last as long as the safety stop, which counts from the pull. */
const safetyStop = 12_000;
const grace = 600;
const cap = safetyStop - grace;

/** Gives the operation to wait for, or merely starts a load that the screen shows by its own flag. */
export type RefreshHandler = () => unknown;

/**
 * Decides how long the indicator of one view shows after a pull: as long as the handler's operation or the load that
 * it started on the screen, and never longer than the safety stop.
 */
export function createPullRefresh(show: (isRefreshing: boolean) => void) {
  let isScreenLoading = false;
  let current: { screenLoadingSeen: boolean } | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const wait = (ms: number, next: () => void) => {
    clearTimeout(timer);
    timer = setTimeout(next, ms);
  };
  const finish = () => {
    clearTimeout(timer);
    current = undefined;
    show(false);
  };

  return {
    handleRefresh(onRefresh: RefreshHandler) {
      if (current || isScreenLoading) return;
      const refresh = { screenLoadingSeen: false };
      current = refresh;
      show(true);
      wait(safetyStop, finish);
      try {
        const operation = onRefresh();
        if (operation instanceof Promise) {
          // One that outlives the safety stop must not end the refresh of a later pull.
          const finishThis = () => refresh === current && finish();
          operation.then(finishThis, finishThis);
        } else {
          wait(grace, () => (refresh.screenLoadingSeen ? wait(cap, finish) : finish()));
        }
      } catch {
        finish();
      }
    },

    /** Wants to know every change of the screen's own loading flag. */
    followScreen(isLoading: boolean) {
      isScreenLoading = isLoading;
      if (!current) return;
      if (isLoading) current.screenLoadingSeen = true;
      else if (current.screenLoadingSeen) finish();
    },

    finish,
  };
}
