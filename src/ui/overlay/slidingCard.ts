import { Animated, Easing } from 'react-native';

import { hasNativeDriver } from '@/ui/theme/platformTraits';

import { dragGestures } from './dragGestures';

/** Distances in points, negative upwards; times in ms. */
const ABOVE = -96;
const GONE = -110;
const DISMISS_DISTANCE = -14;
/** In points a second. */
const DISMISS_VELOCITY = -350;

/** A card that slides in from the top, and out again: by itself, or when it is swiped up. */
export function createSlidingCard() {
  const offset = new Animated.Value(ABOVE);
  let timer: ReturnType<typeof setTimeout> | undefined;
  let leave: (() => void) | undefined;

  const slide = (toValue: number, duration: number) =>
    Animated.timing(offset, { toValue, duration, easing: Easing.out(Easing.cubic), useNativeDriver: hasNativeDriver });
  const springBack = () =>
    Animated.spring(offset, {
      toValue: 0,
      damping: 18,
      stiffness: 180,
      mass: 0.7,
      useNativeDriver: hasNativeDriver,
    }).start();

  return {
    offset,

    /** Calls `onGone` once when the card has left. Gives what takes it away without a word. */
    show: (duration: number, onGone: () => void) => {
      let isPresent = true;
      let isLeaving = false;
      leave = () => {
        if (isLeaving) return;
        isLeaving = true;
        clearTimeout(timer);
        slide(GONE, 180).start(() => isPresent && onGone());
      };
      offset.setValue(ABOVE);
      slide(0, 260).start();
      timer = setTimeout(leave, duration);
      return () => {
        isPresent = false;
        clearTimeout(timer);
        offset.stopAnimation();
      };
    },

    gestures: dragGestures({
      onMove: (distance) => offset.setValue(Math.min(0, distance)),
      onRelease: (distance, speed) => {
        if (distance < DISMISS_DISTANCE || speed < DISMISS_VELOCITY) leave?.();
        else springBack();
      },
      onCancel: springBack,
    }),
  };
}
