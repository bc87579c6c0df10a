import { StyleSheet, View } from 'react-native';

import { type BatchRelationship, relationshipIsPositive } from '@/core/domain/batchRelationship';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, fonts, spacing } from '@/ui/theme/theme';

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
      <Text style={[styles.label, !isPositive && styles.information]}>{label}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  label: {
    flex: 1,
    color: colors.text,
    fontFamily: fonts.heading,
    fontSize: 11,
    lineHeight: 16,
    letterSpacing: 0.7,
  },
  information: { color: colors.warning },
});
