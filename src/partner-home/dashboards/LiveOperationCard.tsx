import { StyleSheet, View } from 'react-native';

import { IconTile } from '@/ui/card/IconTile';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { type LiveOperation } from './managerOverview';
import { TileLink } from './Tile';

/** How much of one thing there is today, and the way to where it is dealt with. */
export const LiveOperationCard = ({ icon, label, count, unit, context, isPressing, href }: LiveOperation) => (
  <TileLink href={href} style={isPressing && styles.pressing}>
    <View style={styles.top}>
      <IconTile small icon={icon} color={isPressing ? 'warning' : undefined} />
      <Icon name="arrow-top-right" size={18} color={colors.muted} />
    </View>
    <Text look="label" color="textSoft" numberOfLines={2}>
      {label}
    </Text>
    <View style={styles.count}>
      <Text look="figure" color={isPressing ? 'warning' : undefined} numberOfLines={1}>
        {count}
      </Text>
      <Text look="caption" color="textSoft">
        {unit}
      </Text>
    </View>
    <Text look="caption" numberOfLines={2}>
      {context}
    </Text>
  </TileLink>
);

const styles = StyleSheet.create({
  pressing: { borderColor: '#FFCA5C66', backgroundColor: '#FFCA5C14' },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  count: { flexDirection: 'row', alignItems: 'baseline', gap: spacing.xs, marginTop: 'auto' },
});
