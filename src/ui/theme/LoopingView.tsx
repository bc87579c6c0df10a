/*
 * Moves its children by an endless animation that all views of the same `Loop` object share. Each
 * drawing looks up the loop's movement, and an effect joins it: the first view to join starts the
 * animation, the last to leave stops it.
 */
import { type PropsWithChildren, useEffect } from 'react';
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native';

import { type Loop } from './loop';
import { useReduceMotion } from './useReduceMotion';

type LoopingViewProps = PropsWithChildren<{ loop: Loop; style: StyleProp<ViewStyle> }>;

export function LoopingView({ loop, style, children }: LoopingViewProps) {
  const isReduced = useReduceMotion();
  const { place, join } = movementOf(loop);
  useEffect(() => join(isReduced), [join, isReduced]);

  const moved = loop.transform === 'rotate' ? { rotate: place } : { translateX: place };
  return <Animated.View style={[style, { transform: [moved] }]}>{children}</Animated.View>;
}

/**
 * Keyed by the object's identity and kept for good, so a loop should be one constant: an equal
 * copy would get a movement of its own.
 */
const movements = new Map<Loop, ReturnType<typeof createMovement>>();

/** All views of a loop move together, by one animation. */
function movementOf(loop: Loop) {
  const movement = movements.get(loop) ?? createMovement(loop);
  movements.set(loop, movement);
  return movement;
}

const easings = { linear: Easing.linear, 'ease-in-out': Easing.inOut(Easing.ease) };

function createMovement({ range, rest, duration, easing }: Loop) {
  const progress = new Animated.Value(0);
  const run = { toValue: 1, duration, easing: easings[easing], useNativeDriver: true };
  let views = 0;
  return {
    place: progress.interpolate({ inputRange: [0, 1], outputRange: range }),
    /** Runs while any view is there. Answers how a view leaves. */
    join: (isReduced: boolean) => {
      views += 1;
      if (views === 1) {
        // With less motion, a range of [0, 200] and a `rest` of 0.25 stand still at 50. A changed
        // setting takes hold once the count has passed through 0.
        progress.setValue(isReduced ? rest : 0);
        if (!isReduced) Animated.loop(Animated.timing(progress, run)).start();
      }
      return () => {
        views -= 1;
        if (views === 0) progress.stopAnimation();
      };
    },
  };
}
