import { StyleSheet, View } from 'react-native';

import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

/** What something includes, and perhaps a heading for that, below a thin line. */
export const CheckList = ({ title, items }: { title?: string; items: string[] }) => (
  <View style={styles.list}>
    {title && <Text look="fieldLabel">{title}</Text>}
    {items.map((item, index) => (
      <View key={index} style={styles.item}>
        <Icon name="check-circle-outline" size={17} color={colors.lime} />
        <Text look="cardText" style={styles.text}>
          {item}
        </Text>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  list: {
    gap: spacing.sm,
    paddingTop: spacing.md,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.border,
  },
  item: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  text: { flex: 1 },
});
