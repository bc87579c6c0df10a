import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { spacing } from '@/ui/theme/theme';

/** Buttons side by side, each as wide as its label, and one below the other where that is more than there is. */
export const ButtonRow = ({ children }: { children: ReactNode }) => (
  <View style={styles.row}>
    {Children.toArray(children).map((child, index) => (
      <View key={index} style={styles.place}>
        {child}
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.md },
  place: { flexGrow: 1 },
});
