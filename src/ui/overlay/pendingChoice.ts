/** In ms, for a phone that never says that the layer is gone. */
const PATIENCE = 500;

/** An action chosen on a layer, which runs once when that layer has gone. */
export function createPendingChoice() {
  let isMade = false;
  let pending: (() => void) | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const take = () => {
    clearTimeout(timer);
    const action = pending;
    pending = undefined;
    return action;
  };
  const run = () => take()?.();

  return {
    /** The layer is shown again. */
    reset: () => {
      isMade = false;
    },

    /** Only the first choice counts. */
    make: (action: () => void, close: () => void) => {
      if (isMade) return;
      isMade = true;
      pending = action;
      timer = setTimeout(run, PATIENCE);
      close();
    },

    run,
    drop: () => void take(),
  };
}
