import { StyleSheet, View } from 'react-native';

import { HeadingText } from '@/ui/text/HeadingText';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

/** Above a list: what it holds, and how many. */
export const CountedTitle = ({ children, count }: { children: string; count: number }) => (
  <View style={styles.heading}>
    <HeadingText look="sectionTitle" style={styles.title}>
      {children}
    </HeadingText>
    <Text look="value" color="muted">
      {count}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'baseline', gap: spacing.md },
  title: { flex: 1 },
});
