import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors, screen, spacing } from '@/ui/theme/theme';

import { SafeAreaBottomBar } from './SafeAreaBottomBar';
import { useIsKeyboardOpen } from './useIsKeyboardOpen';

/** Lies over the foot of a screen's content, which has to leave room for it at its end. It is no wider than that. */
export function ActionBar({ children }: { children: ReactNode }) {
  // In the little room that the keyboard leaves, it would cover the field that is typed in.
  const isTyping = useIsKeyboardOpen();
  return (
    <SafeAreaBottomBar style={[styles.bar, isTyping && styles.hidden]}>
      <View style={styles.content}>{children}</View>
    </SafeAreaBottomBar>
  );
}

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
  hidden: { display: 'none' },
  content: { width: '100%', maxWidth: screen.maxWidth - 2 * spacing.lg, alignSelf: 'center' },
});
