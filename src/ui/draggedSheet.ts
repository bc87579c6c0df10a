import { Animated, Easing, PanResponder } from 'react-native';

import { hasNativeDriver } from './platformTraits';

/** In points, and in points a ms. */
const DISMISS_DISTANCE = 88;
const DISMISS_VELOCITY = 1.1;
/** Where a sheet is out of sight. */
const BELOW = 480;

/** A sheet that rises from below, and can be dragged down again by its handle. */
export function createDraggedSheet() {
  const offset = new Animated.Value(0);
  let close: (() => void) | undefined;

  const slide = (toValue: number) =>
    Animated.timing(offset, {
      toValue,
      duration: 180,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: hasNativeDriver,
    });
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

    open: () => {
      offset.setValue(BELOW);
      slide(0).start();
    },

    /** What a drag does in the end. Without it, the sheet can't be dragged. */
    follow: (onClose?: () => void) => {
      close = onClose;
    },

    gestures: PanResponder.create({
      onStartShouldSetPanResponder: () => Boolean(close),
      onPanResponderMove: (_event, { dy }) => offset.setValue(Math.max(0, dy)),
      onPanResponderRelease: (_event, { dy, vy }) => {
        if (dy > DISMISS_DISTANCE || vy > DISMISS_VELOCITY) slide(BELOW).start(({ finished }) => finished && close?.());
        else springBack();
      },
      onPanResponderTerminate: springBack,
    }).panHandlers,
  };
}
