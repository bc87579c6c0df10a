import { StyleSheet, View } from 'react-native';

import { IconTile } from '@/ui/card/IconTile';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { type QuickAction } from './managerOverview';
import { TileLink } from './Tile';

/** Leads to one of the places where work is done, and says how much there is. */
export const OwnerAction = ({ icon, label, count, href }: QuickAction) => (
  <TileLink href={href}>
    <View style={styles.row}>
      <IconTile small icon={icon} />
      {count !== undefined && <Text look="sectionTitle">{count}</Text>}
    </View>
    <View style={[styles.row, styles.name]}>
      <Text look="cardTitle" numberOfLines={1} style={styles.label}>
        {label}
      </Text>
      <Icon name="arrow-right" size={18} color={colors.muted} />
    </View>
  </TileLink>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.sm },
  // So that "Announcements" fits on a narrow phone.
  name: { gap: 2 },
  label: { flex: 1 },
});
