/** A state that lives outside of the components, which read it with `useSyncExternalStore`. */
export function createStore<State extends object>(initial: State) {
  let state = initial;
  const listeners = new Set<() => void>();
  return {
    getState: () => state,
    change: (changes: Partial<State>) => {
      state = { ...state, ...changes };
      for (const listener of listeners) listener();
    },
    /** Answers how to stop listening. */
    subscribe: (listener: () => void) => {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
  };
}
