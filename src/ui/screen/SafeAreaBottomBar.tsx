import { StyleSheet, View, type ViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** Holds a screen's main actions at its foot, clear of the phone's own bar. */
export function SafeAreaBottomBar({ style, ...props }: ViewProps) {
  const { bottom } = useSafeAreaInsets();
  const { paddingBottom, paddingVertical, padding } = StyleSheet.flatten(style) ?? {};
  const ownSpace = [paddingBottom, paddingVertical, padding].find((space) => typeof space === 'number') ?? 0;
  return <View {...props} style={[style, styles.bar, { paddingBottom: ownSpace + bottom }]} />;
}

const styles = StyleSheet.create({ bar: { bottom: 0 } });
