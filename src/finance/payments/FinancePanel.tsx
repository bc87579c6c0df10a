import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Card } from '@/ui/card/Card';
import { HeadingText } from '@/ui/text/HeadingText';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

type FinancePanelProps = { title: string; count: string; children: ReactNode };

/** Rows of money, with a line between them. */
export const FinancePanel = ({ title, count, children }: FinancePanelProps) => (
  <View style={styles.panel}>
    <View style={styles.heading}>
      <HeadingText look="sectionTitle">{title}</HeadingText>
      <Text look="caption">{count}</Text>
    </View>
    {Children.count(children) > 0 && (
      <Card style={styles.card}>
        {Children.map(children, (row, index) => (
          <View style={[styles.row, index > 0 && styles.divided]}>{row}</View>
        ))}
      </Card>
    )}
  </View>
);

const styles = StyleSheet.create({
  panel: { gap: spacing.md },
  heading: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: spacing.md },
  card: { gap: 0, paddingVertical: spacing.xs },
  row: { paddingVertical: spacing.md },
  divided: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.border },
});
