import { type ReactNode, type RefObject } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { KevrandoScrollView } from '@/ui/KevrandoScrollView';
import { colors, screen, spacing } from '@/ui/theme';

type FormFrameProps = {
  header?: ReactNode;
  scrollView?: RefObject<ScrollView | null>;
  /** Stays at the top when the rest changes its height, instead of in the middle of the screen. */
  isSteady?: boolean;
  children: ReactNode;
};

/** One column, under a header if there is one. */
export const FormFrame = ({ header, scrollView, isSteady, children }: FormFrameProps) => (
  <SafeAreaView style={styles.screen}>
    {header}
    <KevrandoScrollView externalScrollRef={scrollView} contentContainerStyle={!isSteady && styles.centred}>
      <View style={styles.column}>{children}</View>
    </KevrandoScrollView>
  </SafeAreaView>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.background },
  centred: { flexGrow: 1, justifyContent: 'center' },
  column: {
    width: '100%',
    maxWidth: screen.maxWidth,
    alignSelf: 'center',
    gap: spacing.xl,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.xxl,
  },
});
