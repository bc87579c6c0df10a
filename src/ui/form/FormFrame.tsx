import { type ReactNode, type RefObject } from 'react';
import { type ScrollView, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { KevrandoScrollView } from '@/ui/screen/KevrandoScrollView';
import { colors, screen, spacing } from '@/ui/theme/theme';

type FormFrameProps = {
  header?: ReactNode;
  scrollView?: RefObject<ScrollView | null>;
  children: ReactNode;
};

/** One column, under a header if there is one. */
export const FormFrame = ({ header, scrollView, children }: FormFrameProps) => (
  <SafeAreaView style={styles.screen}>
    {header}
    <KevrandoScrollView externalScrollRef={scrollView} contentContainerStyle={styles.column}>
      {children}
    </KevrandoScrollView>
  </SafeAreaView>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.background },
  column: {
    width: '100%',
    maxWidth: screen.maxWidth,
    alignSelf: 'center',
    gap: spacing.xl,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.xxl,
  },
});
