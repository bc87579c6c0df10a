import { StyleSheet } from 'react-native';

import { Card } from '@/ui/card/Card';
import { ItemRow, type ItemRowProps } from '@/ui/card/ItemRow';
import { ProgressBar } from '@/ui/card/ProgressBar';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

/** How much of a public profile is there, and the way to the rest. */
export const ProfileCompletion = ({ percent, children, ...head }: ItemRowProps & { percent: number }) => (
  <Card style={styles.card}>
    <ItemRow {...head}>
      <Text look="figure" color="lime">
        {percent}%
      </Text>
    </ItemRow>
    <ProgressBar percent={percent} />
    {children}
  </Card>
);

const styles = StyleSheet.create({
  card: { gap: spacing.md },
});
