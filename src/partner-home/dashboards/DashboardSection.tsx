import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { PieceBoundary } from '@/ui/loading/PieceBoundary';
import { HeadingText } from '@/ui/text/HeadingText';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

type DashboardSectionProps = {
  title: string;
  /** A word or two at the end of the heading, or a tag. */
  note: ReactNode;
  children: ReactNode;
};

export const DashboardSection = ({ title, note, children }: DashboardSectionProps) => (
  <View style={styles.section}>
    <View style={styles.header}>
      <HeadingText look="sectionTitle">{title}</HeadingText>
      {typeof note === 'string' ? (
        <Text look="label" color="muted">
          {note}
        </Text>
      ) : (
        note
      )}
    </View>
    <PieceBoundary piece="section">{children}</PieceBoundary>
  </View>
);

const styles = StyleSheet.create({
  section: { gap: spacing.md },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.md },
});
