import { type ComponentPropsWithRef } from 'react';
import { Pressable, type StyleProp, type ViewStyle } from 'react-native';

type DimmingPressableProps = Omit<ComponentPropsWithRef<typeof Pressable>, 'style'> & {
  style?: StyleProp<ViewStyle>;
  /** While it is pressed. */
  pressedOpacity?: number;
};

/** A button, unless its role says otherwise, that dims while it is pressed. */
export const DimmingPressable = ({
  role = 'button',
  style,
  pressedOpacity = 0.78,
  ...props
}: DimmingPressableProps) => (
  <Pressable role={role} {...props} style={({ pressed }) => [style, pressed && { opacity: pressedOpacity }]} />
);
