import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { CountedTitle } from '@/ui/text/CountedTitle';
import { spacing } from '@/ui/theme/theme';

type MoneyHeadingProps = {
  title: string;
  count: string;
  /** Where there are no rows below. */
  children?: ReactNode;
};

export const MoneyHeading = ({ title, count, children }: MoneyHeadingProps) => (
  <View style={styles.panel}>
    <CountedTitle count={count}>{title}</CountedTitle>
    {children}
  </View>
);

const styles = StyleSheet.create({
  panel: { gap: spacing.lg, paddingTop: spacing.lg, paddingBottom: spacing.md },
});
