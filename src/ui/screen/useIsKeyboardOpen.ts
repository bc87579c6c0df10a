import { useSyncExternalStore } from 'react';
import { Keyboard } from 'react-native';

const subscribe = (listener: () => void) => {
  const subscriptions = (['keyboardDidShow', 'keyboardDidHide'] as const).map((event) =>
    Keyboard.addListener(event, listener),
  );
  return () => subscriptions.forEach((subscription) => subscription.remove());
};

/** Whether the phone's keyboard takes a part of the screen. */
export const useIsKeyboardOpen = () => useSyncExternalStore(subscribe, () => Keyboard.isVisible());
