import { AppState } from 'react-native';

let openSystemDialogs = 0;

/**
 * Runs a request for which the system shows a dialog of its own, and keeps the end of that dialog from counting as a
 * return to the app. Android pauses the app behind it just as if the user had left; a listener that asks on each return
 * would ask again as soon as it is refused, without end.
 */
export async function withSystemDialog<Answer>(request: () => Promise<Answer>) {
  openSystemDialogs += 1;
  try {
    return await request();
  } finally {
    openSystemDialogs -= 1;
  }
}

/** Calls the listener each time that the user comes back to the app. Answers how to stop that. */
export function onForeground(listener: () => void) {
  let wasLeft = isLeft(AppState.currentState);
  const subscription = AppState.addEventListener('change', (state) => {
    if (state === 'active' && wasLeft) listener();
    wasLeft = isLeft(state);
  });
  return () => subscription.remove();
}

const isLeft = (state: string | null) => state !== 'active' && openSystemDialogs === 0;
