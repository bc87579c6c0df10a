import { type ComponentProps, useState } from 'react';

import { TopAlert } from './TopAlert';

type AlertOptions = Omit<ComponentProps<typeof TopAlert>, 'visible' | 'title' | 'onDismiss'>;

/**
 * The top alert of a screen:
 *
 *     const alert = useTopAlert();
 *     alert.show('Attendance saved.');
 *     alert.showError('Unable to save.');
 *     return <><AppScreen>...</AppScreen>{alert.element}</>;
 */
export function useTopAlert() {
  const [message, setMessage] = useState<AlertOptions & { title: string; count: number }>();

  const show = (title: string, options?: AlertOptions) =>
    // The same text once more is another alert, too.
    setMessage((former) => ({ title, ...options, count: (former?.count ?? 0) + 1 }));
  const hide = () => setMessage(undefined);
  /** A message that came while this one left stays. */
  const end = () => setMessage((latest) => (latest === message ? undefined : latest));

  const { count, ...alert } = message ?? { title: '' };
  return {
    show,
    showError: (title: string, options?: AlertOptions) =>
      show(title, { tone: 'error', icon: 'alert-circle-outline', ...options }),
    hide,
    element: <TopAlert key={count} visible={Boolean(message)} {...alert} onDismiss={end} />,
  };
}
