import {
  type Dispatch,
  type ReactNode,
  type SetStateAction,
  useLayoutEffect,
  useState,
  useSyncExternalStore,
} from 'react';

import { createStore } from '@/core/store';

/** Draws something above a layer's own content. */
type Draw = Dispatch<SetStateAction<ReactNode>>;

/** The layers that lie over the screen now, the topmost last. */
const { getState, subscribe, change } = createStore({ layers: [] as Draw[] });

/**
 * Keeps a piece of the screen in sight, whatever opens over the screen: gives what the screen draws itself, which is
 * nothing while a layer does it.
 */
export function useOnTop(piece: ReactNode) {
  const draw = useSyncExternalStore(subscribe, () => getState().layers.at(-1));
  useLayoutEffect(() => {
    draw?.(piece);
    return () => draw?.((drawn) => (drawn === piece ? undefined : drawn));
  }, [draw, piece]);
  return draw ? undefined : piece;
}

/** What a layer has to draw above its content while it is open. */
export function usePieceOnTop(isOpen: boolean) {
  const [piece, draw] = useState<ReactNode>();
  useLayoutEffect(() => {
    if (!isOpen) return undefined;
    change({ layers: [...getState().layers, draw] });
    return () => change({ layers: getState().layers.filter((layer) => layer !== draw) });
  }, [isOpen]);
  return isOpen && piece;
}
