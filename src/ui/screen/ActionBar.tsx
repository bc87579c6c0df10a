import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors, screen, spacing } from '@/ui/theme/theme';

import { SafeAreaBottomBar } from './SafeAreaBottomBar';

/** Lies over the foot of a screen's content, which has to leave room for it at its end. It is no wider than that. */
export const ActionBar = ({ children }: { children: ReactNode }) => (
  <SafeAreaBottomBar style={styles.bar}>
    <View style={styles.content}>{children}</View>
  </SafeAreaBottomBar>
);

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    padding: spacing.lg,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.border,
    backgroundColor: colors.backgroundRaised,
  },
  content: { width: '100%', maxWidth: screen.maxWidth - 2 * spacing.lg, alignSelf: 'center' },
});
