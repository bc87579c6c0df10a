/** In ms, the shortest and the longest pause. */
const PAUSE = { first: 5000, last: 300_000 };

/** Tries again what has failed, after pauses that grow. */
export function createRetry(run: () => void) {
  let pause = PAUSE.first;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const stop = () => {
    clearTimeout(timer);
    timer = undefined;
  };
  const now = () => {
    if (timer === undefined) return;
    stop();
    run();
  };

  return {
    later: () => {
      if (timer !== undefined) return;
      timer = setTimeout(now, pause);
      pause = Math.min(pause * 2, PAUSE.last);
    },
    /** Waits no longer, if anything has failed. */
    now,
    /** It has succeeded. */
    end: () => {
      stop();
      pause = PAUSE.first;
    },
  };
}
