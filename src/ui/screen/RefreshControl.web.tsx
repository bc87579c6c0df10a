import { cloneElement, type ReactElement, useRef, useState } from 'react';
import {
  type GestureResponderEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

type RefreshControlProps = {
  enabled: boolean;
  onRefresh: () => void;
  style: StyleProp<ViewStyle>;
  /** The list hands itself in. */
  children: ReactElement<{ style: StyleProp<ViewStyle>; onScroll?: (event: ScrollEvent) => void }>;
};

/** A movement that is longer pulls the list, and no longer presses what is under the pointer. */
const slack = 8;
const enough = 70;

/** react-native-web's own never calls `onRefresh`. */
export function RefreshControl({ enabled, onRefresh, style, children }: RefreshControlProps) {
  const start = useRef({ x: 0, y: Infinity });
  const [isPulling, setIsPulling] = useState(false);

  const begin = (event: GestureResponderEvent) => {
    const { pageX, pageY } = event.nativeEvent;
    start.current = { x: pageX, y: canPull(event) ? pageY : Infinity };
    return false;
  };
  const distance = ({ nativeEvent }: GestureResponderEvent) => nativeEvent.pageY - start.current.y;
  const isDownwards = (event: GestureResponderEvent) =>
    distance(event) > Math.max(slack, Math.abs(event.nativeEvent.pageX - start.current.x));

  /** The end of a movement is told late. If another screen covers the list by then, it would seem to be at its top. */
  const follow = (event: ScrollEvent) => {
    if (event.nativeEvent.layoutMeasurement.height > 0) children.props.onScroll?.(event);
  };

  return (
    <View
      style={[style, enabled && styles.pullable, isPulling && styles.pulling]}
      onStartShouldSetResponderCapture={begin}
      onMoveShouldSetResponder={(event) => enabled && isDownwards(event)}
      onResponderGrant={() => setIsPulling(true)}
      onResponderTerminationRequest={() => false}
      onResponderRelease={(event) => {
        setIsPulling(false);
        if (distance(event) >= enough) onRefresh();
      }}
      onResponderTerminate={() => setIsPulling(false)}
    >
      {cloneElement(children, { style: styles.list, onScroll: follow })}
    </View>
  );
}

/** Not while something between the pointer and the frame can be scrolled back first, nor to select what is written. */
function canPull({ target, currentTarget }: GestureResponderEvent) {
  let element: unknown = target;
  while (element instanceof Element && element !== (currentTarget as unknown)) {
    if (element.scrollTop > 0 || element.matches('input, textarea')) return false;
    element = element.parentElement;
  }
  return true;
}

/** As on a phone. Else a browser follows the end of a growing list, which then loads page after page. */
const unanchored = { overflowAnchor: 'none' };

const styles = StyleSheet.create({
  // A mouse that pulls would otherwise select text, and a finger scroll what is around the frame.
  pullable: { userSelect: 'none', overflow: 'hidden', overscrollBehavior: 'contain' },
  // The release of a pull must not count as a click.
  pulling: { pointerEvents: 'box-only' },
  // react-native-web gives the list's own style to the frame as well, and it must not count twice.
  list: {
    flexGrow: 1,
    flexShrink: 1,
    overflowX: 'hidden',
    overflowY: 'auto',
    transform: 'translateZ(0)',
    ...unanchored,
  },
});
