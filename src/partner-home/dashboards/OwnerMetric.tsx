import { StyleSheet, View } from 'react-native';

import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { type Metric } from './managerOverview';
import { Tile } from './Tile';

/** One figure of the academy. */
export function OwnerMetric({ icon, label, value, isAccented }: Metric) {
  const color = isAccented ? 'lime' : undefined;
  return (
    <Tile>
      <View style={styles.top}>
        <Text look={value.length < 8 ? 'figure' : 'heading'} color={color} numberOfLines={1} style={styles.value}>
          {value}
        </Text>
        <Icon name={icon} size={20} color={isAccented ? colors.lime : colors.textSoft} />
      </View>
      <Text look="label" color="muted" numberOfLines={2}>
        {label}
      </Text>
    </Tile>
  );
}

const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: 30 },
  value: { flex: 1 },
});
