import { type CellRendererProps, InteractionManager, type LayoutChangeEvent, View } from 'react-native';

// Else the next rows wait for an idle moment, and there is none as long as somebody scrolls.
InteractionManager.setDeadline(10);

/** In a browser the rows of a hidden screen have no size. A list that believed that would lose its place. */
export function ListCell<Item>({ onLayout, ...props }: CellRendererProps<Item>) {
  const tellSize = (event: LayoutChangeEvent) => event.nativeEvent.layout.width > 0 && onLayout?.(event);
  return <View {...props} onLayout={tellSize} />;
}
