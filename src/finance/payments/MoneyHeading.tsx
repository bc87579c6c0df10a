import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { HeadingText } from '@/ui/text/HeadingText';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

type MoneyHeadingProps = {
  title: string;
  count: string;
  /** Where there are no rows below. */
  children?: ReactNode;
};

export const MoneyHeading = ({ title, count, children }: MoneyHeadingProps) => (
  <View style={styles.panel}>
    <View style={styles.heading}>
      <HeadingText look="sectionTitle">{title}</HeadingText>
      <Text look="caption">{count}</Text>
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  panel: { gap: spacing.lg, paddingTop: spacing.lg, paddingBottom: spacing.md },
  heading: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: spacing.md },
});
