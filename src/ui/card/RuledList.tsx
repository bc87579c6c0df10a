import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors, spacing } from '@/ui/theme/theme';

/** What there is of its children, one below the other, with a thin line between them. */
export const RuledList = ({ children }: { children: ReactNode }) => (
  <View style={styles.list}>
    {Children.toArray(children).map((child, index) => (
      <View key={index} style={index > 0 && styles.ruled}>
        {child}
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  list: { gap: spacing.md },
  ruled: { paddingTop: spacing.md, borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.border },
});
