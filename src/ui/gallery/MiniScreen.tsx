/*
 * Boxes its children into a fixed height of 480 and clips the rest, so that a long list scrolls
 * inside instead of stretching the gallery.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors, radius } from '@/ui/theme/theme';

/** For samples that want a screen to themselves. */
export const MiniScreen = ({ children }: { children: ReactNode }) => <View style={styles.screen}>{children}</View>;

const styles = StyleSheet.create({
  screen: {
    height: 480,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.lg,
    backgroundColor: colors.background,
    overflow: 'hidden',
  },
});
