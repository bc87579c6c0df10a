/**
 * Calls the listener whenever the page becomes visible again. Answers how to stop that.
 */
export function onForeground(listener: () => void) {
  const onChange = () => {
    if (document.visibilityState === 'visible') listener();
  };
  document.addEventListener('visibilitychange', onChange);
  return () => document.removeEventListener('visibilitychange', onChange);
}
