import { Alert, AppState } from 'react-native';

import { type AlertButton, createAlerts } from './alertQueue';

/**
 * Shows a dialog of the system above everything. Its buttons are one "OK" unless others are given. The back button, and a
 * press beside the dialog, count as a press on the button of style "cancel"; without one they do nothing.
 */
export const showAlert = createAlerts(
  ({ title, message, buttons, cancelButton }) =>
    new Promise((resolve) => {
      let shown = 0;
      const show = () => {
        const current = (shown += 1);
        Alert.alert(
          title,
          message,
          buttons.map((button) => ({ ...button, onPress: () => answer(button) })),
          {
            cancelable: Boolean(cancelButton),
            onDismiss: () => {
              if (cancelButton && current === shown) answer(cancelButton);
            },
          },
        );
      };
      // Android loses a dialog without a word when the app is paused, as it still is when the camera hands over its
      // picture. Showing it again replaces one that is still there.
      const changes = AppState.addEventListener('change', (state) => {
        if (state === 'active') show();
      });
      const answer = (button: AlertButton) => {
        changes.remove();
        resolve(button);
      };
      if (AppState.currentState === 'active') show();
    }),
);
