import { StyleSheet, View } from 'react-native';

import { Icon, type IconName } from '@/ui/text/Icon';
import { colors, radius } from '@/ui/theme/theme';

type IconTileProps = {
  icon: IconName;
  color?: keyof typeof colors;
  small?: boolean;
  /** In a shade of the icon's own colour, for what shall be noticed. */
  tinted?: boolean;
};

/** An icon on a square of its own, before the words that it belongs to. */
export const IconTile = ({ icon, color = 'lime', small, tinted }: IconTileProps) => (
  <View style={[styles.tile, small && styles.small, tinted && { backgroundColor: `${colors[color]}26` }]}>
    <Icon name={icon} size={small ? 20 : 22} color={colors[color]} />
  </View>
);

const styles = StyleSheet.create({
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 42,
    height: 42,
    borderRadius: radius.md,
    backgroundColor: colors.surfaceMuted,
  },
  small: { width: 36, height: 36, borderRadius: radius.sm },
});
