import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { BodyText } from '@/ui/text/BodyText';
import { colors, spacing } from '@/ui/theme/theme';

/** One state of a component, with its name above it. */
export function Sample({ name, children }: { name: string; children: ReactNode }) {
  return (
    <View style={styles.sample}>
      <BodyText style={styles.name}>{name}</BodyText>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  sample: { gap: spacing.sm },
  name: { fontSize: 12, color: colors.muted },
});
