import { PanResponder } from 'react-native';

import { type DragPoint, dragSpeed } from './dragSpeed';

type Drag = {
  /** Without it, always. */
  canStart?: () => boolean;
  /** How far the finger has come, in points, negative upwards. */
  onMove: (distance: number) => void;
  /** The speed is that of the last moments, in points a second. */
  onRelease: (distance: number, speed: number) => void;
  /** The system has taken the finger away. */
  onCancel: () => void;
};

/** Makes a view follow the finger that drags it up or down. */
export function dragGestures({ canStart = () => true, onMove, onRelease, onCancel }: Drag) {
  let path: DragPoint[] = [];
  return PanResponder.create({
    onStartShouldSetPanResponder: canStart,
    onPanResponderGrant: ({ nativeEvent }) => {
      path = [nativeEvent];
    },
    onPanResponderMove: ({ nativeEvent }, { dy }) => {
      path.push(nativeEvent);
      onMove(dy);
    },
    onPanResponderRelease: ({ nativeEvent }, { dy }) => onRelease(dy, dragSpeed([...path, nativeEvent])),
    onPanResponderTerminate: onCancel,
  }).panHandlers;
}
