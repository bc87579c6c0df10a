import { hide, preventAutoHideAsync } from 'expo-splash-screen';

/** Keeps the picture that the system shows while the app starts, until it is released. */
export function holdSplash() {
  // Without it the start looks less smooth, and that is all.
  preventAutoHideAsync().catch(() => undefined);
}

export const releaseSplash = hide;
