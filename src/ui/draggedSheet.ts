import { Animated, Easing, PanResponder } from 'react-native';

import { type DragPoint, dragSpeed } from './dragSpeed';
import { hasNativeDriver } from './platformTraits';

/** In points, and in points a second. */
const DISMISS_DISTANCE = 88;
const DISMISS_VELOCITY = 1100;
/** How far down a sheet is out of sight. */
const BELOW = 480;

/** A sheet that rises from below and sinks again, by itself or when it is dragged down. */
export function createDraggedSheet() {
  const offset = new Animated.Value(BELOW);
  let isBelow = true;
  let path: DragPoint[] = [];
  let onDrag: (() => void) | undefined;

  const slide = (toValue: number) =>
    Animated.timing(offset, {
      toValue,
      duration: 180,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: hasNativeDriver,
    });

  const sink = (onGone: () => void) => {
    if (isBelow) return onGone();
    return slide(BELOW).start(({ finished }) => {
      isBelow = finished;
      if (finished) onGone();
    });
  };

  const springBack = () =>
    Animated.spring(offset, {
      toValue: 0,
      damping: 22,
      stiffness: 240,
      mass: 0.8,
      useNativeDriver: hasNativeDriver,
    }).start();

  return {
    offset,
    /** How much of the sheet has risen, from 0 to 1. */
    presence: offset.interpolate({ inputRange: [0, BELOW], outputRange: [1, 0], extrapolate: 'clamp' }),

    rise: () => {
      isBelow = false;
      slide(0).start();
    },
    sink,

    /** What happens when the sheet has been dragged away. Without it, it can't be dragged. */
    follow: (onDraggedAway?: () => void) => {
      onDrag = onDraggedAway;
    },

    gestures: PanResponder.create({
      onStartShouldSetPanResponder: () => Boolean(onDrag),
      onPanResponderGrant: ({ nativeEvent }) => {
        path = [nativeEvent];
      },
      onPanResponderMove: ({ nativeEvent }, { dy }) => {
        path.push(nativeEvent);
        offset.setValue(Math.max(0, dy));
      },
      onPanResponderRelease: ({ nativeEvent }, { dy }) => {
        const isThrown = dragSpeed([...path, nativeEvent]) > DISMISS_VELOCITY;
        if (onDrag && (dy > DISMISS_DISTANCE || isThrown)) sink(onDrag);
        else springBack();
      },
      onPanResponderTerminate: springBack,
    }).panHandlers,
  };
}
