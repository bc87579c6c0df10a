import { StyleSheet, View } from 'react-native';

import { type BatchRelationship, relationshipIsPositive } from '@/core/domain/batchRelationship';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

/** How a batch stands to the player's own plans. */
export function RelationshipRow({ kind, label }: BatchRelationship) {
  const isPositive = relationshipIsPositive(kind);
  return (
    <View style={styles.row}>
      <Icon
        name={isPositive ? 'check-circle-outline' : 'information-outline'}
        size={17}
        color={isPositive ? colors.lime : colors.warning}
      />
      <Text look="value" color={isPositive ? 'text' : 'warning'} style={styles.label}>
        {label}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  label: { flex: 1 },
});
