import { StyleSheet } from 'react-native';

import { Card } from '@/ui/card/Card';
import { Icon, type IconName } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

/** Says why there is nothing more here. */
export const NoteCard = ({ icon, children }: { icon: IconName; children: string }) => (
  <Card style={styles.card}>
    <Icon name={icon} size={22} color={colors.lime} />
    <Text look="cardText" style={styles.text}>
      {children}
    </Text>
  </Card>
);

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  text: { flex: 1 },
});
