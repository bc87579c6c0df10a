import { type ComponentPropsWithRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { spacing } from '@/ui/theme/theme';

/**
 * Cards or chips in one row that scrolls sideways. It runs to the edges of the screen or card, where a part of the next
 * one shows that there are more.
 */
export const Rail = ({ contentContainerStyle, ...props }: ComponentPropsWithRef<typeof ScrollView>) => (
  <ScrollView
    horizontal
    keyboardShouldPersistTaps="handled"
    showsHorizontalScrollIndicator={false}
    {...props}
    style={styles.rail}
    contentContainerStyle={[styles.content, contentContainerStyle]}
  />
);

const styles = StyleSheet.create({
  // A thumb also finds a chip from just beside it.
  rail: { flexGrow: 0, marginHorizontal: -spacing.lg, marginVertical: -2 },
  content: { gap: spacing.md, paddingHorizontal: spacing.lg, paddingVertical: 2 },
});
