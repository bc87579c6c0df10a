/*
 * Moves its children through the browser's own animations. Each view has its own, started before
 * the browser paints and cancelled when the loop or the motion setting changes or the view goes.
 */
import { type PropsWithChildren, useLayoutEffect, useRef } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { type Loop } from './loop';
import { useReduceMotion } from './useReduceMotion';

type LoopingViewProps = PropsWithChildren<{ loop: Loop; style: StyleProp<ViewStyle> }>;

/** The browser moves it by itself; react-native-web would render it anew for every frame. */
export function LoopingView({ loop, style, children }: LoopingViewProps) {
  const view = useRef<View & HTMLElement>(null);
  const isReduced = useReduceMotion();

  useLayoutEffect(() => {
    const { transform, range, rest, duration, easing } = loop;
    // Numbers become pixels and strings keep their unit: 40 gives `translateX(40px)`.
    const frames = range.map((place) => `${transform}(${typeof place === 'number' ? `${place}px` : place})`);
    // Paused at `iterationStart`, a `rest` of 0.25 stands a quarter of the way along; an easing
    // would shift that place.
    const timing = isReduced ? { duration, iterationStart: rest } : { duration, easing, iterations: Infinity };
    const movement = view.current?.animate({ transform: frames }, timing);
    if (isReduced) movement?.pause();
    return () => movement?.cancel();
  }, [loop, isReduced]);

  return (
    <View ref={view} style={style}>
      {children}
    </View>
  );
}
