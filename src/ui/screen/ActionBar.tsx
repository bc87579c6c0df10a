import { type ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { colors, spacing } from '@/ui/theme/theme';

import { SafeAreaBottomBar } from './SafeAreaBottomBar';

/** Lies over the foot of a screen's content, which has to leave room for it at its end. */
export const ActionBar = ({ children }: { children: ReactNode }) => (
  <SafeAreaBottomBar style={styles.bar}>{children}</SafeAreaBottomBar>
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
});
