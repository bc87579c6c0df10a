import { createQueue } from './queue';

export type AlertButton = { text: string; style?: 'cancel' | 'destructive'; onPress?: () => void };
/** A phone's dialog has room for three. */
type AlertButtons = [AlertButton] | [AlertButton, AlertButton] | [AlertButton, AlertButton, AlertButton];

export type Alert = {
  title: string;
  message?: string;
  buttons: AlertButtons;
  /** Counts as pressed when the user turns away from the alert, which has to stay where there is none. */
  cancelButton?: AlertButton;
};

/** `open` shows one alert and answers its pressed button. Alerts wait for each other. */
export function createAlerts(open: (alert: Alert) => Promise<AlertButton>) {
  const inTurn = createQueue();
  return (title: string, message?: string, buttons: AlertButtons = [{ text: 'OK' }]) => {
    const cancelButton = buttons.find(({ style }) => style === 'cancel');
    void inTurn(async () => {
      const pressed = await open({ title, message, buttons, cancelButton });
      // On its own, so that its failure is reported like any other and holds up no further alert.
      queueMicrotask(() => pressed.onPress?.());
    });
  };
}
