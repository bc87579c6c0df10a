import { cloneElement, type ReactElement, useRef, useState } from 'react';
import { type GestureResponderEvent, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

type RefreshControlProps = {
  enabled: boolean;
  onRefresh: () => void;
  style: StyleProp<ViewStyle>;
  /** The list hands itself in. */
  children: ReactElement<{ style: StyleProp<ViewStyle> }>;
};

/** A movement that is longer pulls the list, and no longer presses what is under the pointer. */
const slack = 8;
const enough = 70;

/** react-native-web's own never calls `onRefresh`. */
export function RefreshControl({ enabled, onRefresh, style, children }: RefreshControlProps) {
  const start = useRef(Infinity);
  const [isPulling, setIsPulling] = useState(false);
  const distance = (event: GestureResponderEvent) => event.nativeEvent.pageY - start.current;

  return (
    <View
      style={[style, enabled && styles.pullable, isPulling && styles.pulling]}
      onStartShouldSetResponderCapture={(event) => {
        start.current = isAtTop(event) ? event.nativeEvent.pageY : Infinity;
        return false;
      }}
      onMoveShouldSetResponderCapture={(event) => enabled && distance(event) > slack}
      onResponderGrant={() => setIsPulling(true)}
      onResponderRelease={(event) => {
        setIsPulling(false);
        if (distance(event) >= enough) onRefresh();
      }}
      onResponderTerminate={() => setIsPulling(false)}
    >
      {cloneElement(children, { style: styles.list })}
    </View>
  );
}

/** Whether nothing between the pointer and the frame can be scrolled back first. */
function isAtTop({ target, currentTarget }: GestureResponderEvent) {
  let element: unknown = target;
  while (element instanceof Element && element !== (currentTarget as unknown)) {
    if (element.scrollTop > 0) return false;
    element = element.parentElement;
  }
  return true;
}

const styles = StyleSheet.create({
  // A mouse that pulls would otherwise select text.
  pullable: { userSelect: 'none' },
  // The release of a pull must not count as a click.
  pulling: { pointerEvents: 'box-only' },
  // react-native-web gives the list's own style to the frame as well, and it must not count twice.
  list: { flexGrow: 1, flexShrink: 1, overflowX: 'hidden', overflowY: 'auto', transform: 'translateZ(0)' },
});
