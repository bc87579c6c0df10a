import { StyleSheet, View } from 'react-native';

import { spacing } from '@/ui/theme/theme';

import { HeadingText } from './HeadingText';
import { Text } from './Text';

/** Above a list: what it holds, and how many, as soon as that is known. */
export const CountedTitle = ({ children, count }: { children: string; count?: number | string }) => (
  <View style={styles.line}>
    <HeadingText look="sectionTitle" style={styles.title}>
      {children}
    </HeadingText>
    <Text look="caption">{count}</Text>
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'baseline', gap: spacing.md },
  title: { flex: 1 },
});
