import { type View } from 'react-native';

/**
 * An inert layer can be seen, but neither pressed nor reached by the keyboard. What surrounds it there belongs to it: that
 * would call the keyboard back from wherever the user goes on.
 */
export function setInert(view: View | null, isInert: boolean) {
  const layer = (view as HTMLElement | null)?.closest('[aria-modal]')?.parentElement;
  if (layer) layer.inert = isInert;
}
