import { Animated, Easing } from 'react-native';

import { hasNativeDriver } from '@/ui/theme/platformTraits';
import { isMotionReduced } from '@/ui/theme/useReduceMotion';

import { dragGestures } from './dragGestures';

/** In points, and in points a second. */
const DISMISS_DISTANCE = 88;
const DISMISS_VELOCITY = 1100;

/** A sheet that rises from below and sinks again, by itself or when it is dragged down; `below` is out of sight. */
export function createDraggedSheet(below: number) {
  const offset = new Animated.Value(below);
  let place: 'up' | 'sinking' | 'below' = 'below';
  let onDrag: (() => void) | undefined;

  const slide = (toValue: number) =>
    Animated.timing(offset, {
      toValue,
      duration: isMotionReduced() ? 0 : 180,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: hasNativeDriver,
    });

  const rise = () => {
    place = 'up';
    slide(0).start();
  };

  const sink = (onGone: () => void) => {
    if (place === 'below') return onGone();
    place = 'sinking';
    return slide(below).start(() => {
      // A screen that opens over the sheet cuts this short, and then it has gone all the more.
      if (place === 'up') return;
      place = 'below';
      onGone();
    });
  };

  const springBack = () => {
    if (place !== 'up') return;
    const spring = { toValue: 0, damping: 22, stiffness: 240, mass: 0.8, useNativeDriver: hasNativeDriver };
    Animated.spring(offset, spring).start();
  };

  return {
    offset,
    /** How much of the sheet has risen, from 0 to 1. */
    presence: offset.interpolate({ inputRange: [0, below], outputRange: [1, 0], extrapolate: 'clamp' }),
    rise,
    sink,

    /** What happens when the sheet has been dragged away. Without it, it can't be dragged. */
    follow: (onDraggedAway?: () => void) => {
      onDrag = onDraggedAway;
    },

    gestures: dragGestures({
      canStart: () => Boolean(onDrag),
      onMove: (distance) => {
        if (place === 'up') offset.setValue(Math.max(0, distance));
      },
      onRelease: (distance, speed) => {
        const isDismissed = distance > DISMISS_DISTANCE || speed > DISMISS_VELOCITY;
        if (place === 'up' && onDrag && isDismissed) sink(onDrag);
        else springBack();
      },
      onCancel: springBack,
    }),
  };
}
