import { hide, preventAutoHideAsync } from 'expo-splash-screen';

/** Keeps the picture that the system shows while the app starts, until it is released. */
export function holdSplash() {
  // Without it the start looks less smooth, and that is all.
  preventAutoHideAsync().catch(() => undefined);
}

export const releaseSplash = hide;

/** In ms, how long a new screen may lack its pictures, although others show the same ones already. */
export const PICTURE_DELAY: number = 150;
