import { type ComponentProps, useState } from 'react';

import { TopAlert } from './TopAlert';

type AlertOptions = Omit<ComponentProps<typeof TopAlert>, 'visible' | 'title' | 'onDismiss'>;

type AlertState = Omit<ComponentProps<typeof TopAlert>, 'onDismiss'> & {
  /** The same text once more is another alert, too. */
  count: number;
};

/**
 * The top alert of a screen:
 *
 *     const alert = useTopAlert();
 *     alert.show('Attendance saved.');
 *     alert.showError('Unable to save.');
 *     return <><AppScreen>...</AppScreen>{alert.element}</>;
 *
 * What goes wrong where much is at stake can stay longer than usual (in ms).
 */
export function useTopAlert({ errorDuration }: { errorDuration?: number } = {}) {
  const [alert, setAlert] = useState<AlertState>({ count: 0, visible: false, title: '' });

  const show = (title: string, options?: AlertOptions) =>
    setAlert(({ count }) => ({ count: count + 1, visible: true, title, ...options }));
  const hide = () => setAlert((latest) => ({ ...latest, visible: false }));
  /** One that came while this one left stays. */
  const end = () => setAlert((latest) => (latest === alert ? { ...latest, visible: false } : latest));

  const { count, ...shown } = alert;
  return {
    show,
    showError: (title: string, options?: AlertOptions) =>
      show(title, { tone: 'error', icon: 'alert-circle-outline', duration: errorDuration, ...options }),
    hide,
    element: <TopAlert key={count} {...shown} onDismiss={end} />,
  };
}
