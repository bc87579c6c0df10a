import { type View } from 'react-native';

/** An inert view can be seen, but neither pressed nor reached by the keyboard. */
export function setInert(view: View | null, isInert: boolean) {
  if (view) (view as unknown as HTMLElement).inert = isInert;
}
