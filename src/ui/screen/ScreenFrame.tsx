import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { colors, spacing } from '@/ui/theme/theme';

export type ScreenFrameProps = {
  /** Stays above what scrolls. */
  header?: ReactNode;
  /** Stays in the lower right corner, over the content. */
  floatingAction?: ReactNode;
};

/** Holds the one thing that scrolls on a screen, clear of the phone's own bars. */
export const ScreenFrame = ({ header, floatingAction, children }: ScreenFrameProps & { children: ReactNode }) => (
  <SafeAreaView style={styles.screen}>
    <View style={styles.safeArea}>
      {header}
      {children}
      {floatingAction && <View style={styles.floating}>{floatingAction}</View>}
    </View>
  </SafeAreaView>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.background },
  safeArea: { flex: 1 },
  floating: { position: 'absolute', right: spacing.lg, bottom: spacing.lg },
});
