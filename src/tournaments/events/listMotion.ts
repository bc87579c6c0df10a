import { Animated } from 'react-native';

import { hasNativeDriver } from '@/ui/theme/platformTraits';
import { isMotionReduced } from '@/ui/theme/useReduceMotion';

/** In points, downwards. */
const DEPTH = 10;

/** One list sinks away, and another rises in its place. */
export function createListMotion() {
  const presence = new Animated.Value(1);
  const move = (toValue: number, duration: number) =>
    Animated.timing(presence, { toValue, duration, useNativeDriver: hasNativeDriver });

  return {
    style: {
      opacity: presence,
      transform: [{ translateY: presence.interpolate({ inputRange: [0, 1], outputRange: [DEPTH, 0] }) }],
    },

    /** `replace` puts the other list in place while nothing can be seen. */
    run: (replace: () => void) => {
      if (isMotionReduced()) replace();
      else {
        move(0, 90).start(({ finished }) => {
          replace();
          // Else the next change has begun already.
          if (finished) move(1, 180).start();
        });
      }
    },
  };
}
