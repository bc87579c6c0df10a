import { type ReactNode, useSyncExternalStore } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { colors, screen, spacing } from '@/ui/theme/theme';

import { SafeAreaBottomBar } from './SafeAreaBottomBar';

/** Lies over the foot of a screen's content, which has to leave room for it at its end. It is no wider than that. */
export function ActionBar({ children }: { children: ReactNode }) {
  // In the little room that the keyboard leaves, it would cover the field that is typed in.
  const isTyping = useSyncExternalStore(followKeyboard, () => Keyboard.isVisible());
  return (
    <SafeAreaBottomBar style={[styles.bar, isTyping && styles.hidden]}>
      <View style={styles.content}>{children}</View>
    </SafeAreaBottomBar>
  );
}

function followKeyboard(listener: () => void) {
  const shown = Keyboard.addListener('keyboardDidShow', listener);
  const hidden = Keyboard.addListener('keyboardDidHide', listener);
  return () => {
    shown.remove();
    hidden.remove();
  };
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
