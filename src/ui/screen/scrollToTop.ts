type Listener = () => void;

const listeners = new Map<string, Set<Listener>>();

/** Scrolls every view that is registered under this key back to its top. */
export function emitScrollToTop(key: string) {
  listeners.get(key)?.forEach((listener) => listener());
}

/** Gives the removal. Without a key there is nothing to listen for. */
export function subscribeScrollToTop(key: string | undefined, listener: Listener) {
  if (!key) return () => {};
  const registered = listeners.get(key) ?? new Set();
  listeners.set(key, registered.add(listener));
  return () => {
    if (registered.delete(listener) && registered.size === 0) listeners.delete(key);
  };
}
