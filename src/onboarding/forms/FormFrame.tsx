import { type ReactNode, type RefObject } from 'react';
import { KeyboardAvoidingView, type ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { KevrandoScrollView } from '@/ui/KevrandoScrollView';
import { colors, screen, spacing } from '@/ui/theme';

type FormFrameProps = { header?: ReactNode; scrollView?: RefObject<ScrollView | null>; children: ReactNode };

/** One column that keeps clear of the keyboard, under a header if there is one. */
export const FormFrame = ({ header, scrollView, children }: FormFrameProps) => (
  <SafeAreaView style={styles.screen}>
    {header}
    <KeyboardAvoidingView behavior="padding" style={styles.screen}>
      <KevrandoScrollView externalScrollRef={scrollView} contentContainerStyle={styles.content}>
        <View style={styles.column}>{children}</View>
      </KevrandoScrollView>
    </KeyboardAvoidingView>
  </SafeAreaView>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.background },
  content: { flexGrow: 1, justifyContent: 'center' },
  column: {
    width: '100%',
    maxWidth: screen.maxWidth,
    alignSelf: 'center',
    gap: spacing.xl,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.xxl,
  },
});
