import { StyleSheet, View } from 'react-native';

import { Card } from '@/ui/card/Card';
import { Icon, type IconName } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

type NoteCardProps = { icon: IconName; title?: string; children: string };

/** Says why there is nothing more here. */
export const NoteCard = ({ icon, title, children }: NoteCardProps) => (
  <Card style={styles.card}>
    <Icon name={icon} size={22} color={colors.lime} style={styles.icon} />
    <View style={styles.texts}>
      {title && <Text look="cardTitle">{title}</Text>}
      <Text look="cardText">{children}</Text>
    </View>
  </Card>
);

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  // As wide as those of a menu, which mostly stands above.
  icon: { width: 42, textAlign: 'center' },
  texts: { flex: 1, gap: 2 },
});
