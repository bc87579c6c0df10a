import { StyleSheet, View } from 'react-native';

import { Icon, type IconName } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

type ChecklistRowProps = { icon: IconName; color?: 'lime' | 'muted' | 'warning' | 'danger'; children: string };

/** Something that is done, or that has yet to be done. */
export const ChecklistRow = ({ icon, color = 'lime', children }: ChecklistRowProps) => (
  <View style={styles.row}>
    <Icon name={icon} size={20} color={colors[color]} />
    <Text look="cardText" style={styles.text}>
      {children}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  text: { flex: 1 },
});
