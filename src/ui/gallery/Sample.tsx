import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

/** One state of a component, with its name above it. */
export function Sample({ name, children }: { name: string; children: ReactNode }) {
  return (
    <View style={styles.sample}>
      <Text look="caption">{name}</Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  sample: { gap: spacing.sm },
});
