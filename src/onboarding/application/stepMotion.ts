import { Animated } from 'react-native';

import { hasNativeDriver } from '@/ui/theme/platformTraits';

/** In points, to the side. */
const DISTANCE = 18;

/** One step leaves to the side and the next comes in from the other; the track follows. */
export function createStepMotion(step: number) {
  const opacity = new Animated.Value(1);
  const offset = new Animated.Value(0);
  const progress = new Animated.Value(step);
  const move = (value: Animated.Value, toValue: number, duration: number) =>
    Animated.timing(value, { toValue, duration, useNativeDriver: hasNativeDriver });

  return {
    card: { opacity, transform: [{ translateX: offset }] },
    progress,

    /** `replace` puts the next step in place while nothing can be seen. Forward is 1, back is -1. */
    run: (next: number, direction: 1 | -1, replace: () => void, onEnd: () => void) =>
      Animated.parallel([move(opacity, 0, 130), move(offset, -DISTANCE * direction, 130)]).start(() => {
        replace();
        offset.setValue(DISTANCE * direction);
        Animated.parallel([move(opacity, 1, 210), move(offset, 0, 210), move(progress, next, 240)]).start(onEnd);
      }),
  };
}
