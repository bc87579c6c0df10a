import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { HeadingText } from '@/ui/text/HeadingText';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

type RequestSectionProps = {
  title: string;
  count: string;
  /** Where the section has no requests. */ children: ReactNode;
};

export const RequestSection = ({ title, count, children }: RequestSectionProps) => (
  <View style={styles.section}>
    <View style={styles.line}>
      <HeadingText look="label">{title}</HeadingText>
      <Text look="caption">{count}</Text>
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  section: { gap: spacing.lg, paddingTop: spacing.xxl },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.md },
});
