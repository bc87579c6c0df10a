import { StyleSheet, View } from 'react-native';

import { resolveMediaUrl } from '@/core/config';
import { Picture } from '@/ui/picture/Picture';
import { useFirstThatLoads } from '@/ui/picture/useFirstThatLoads';
import { Icon, type IconName } from '@/ui/text/Icon';
import { colors, radius } from '@/ui/theme/theme';

type IconTileProps = {
  icon: IconName;
  color?: keyof typeof colors;
  /** The media reference of a picture, which takes the icon's place. */
  image?: string | null;
  small?: boolean;
  /** In a shade of the icon's own colour, for what shall be noticed. */
  tinted?: boolean;
};

/** An icon on a square of its own, before the words that it belongs to. */
export function IconTile({ icon, color = 'lime', image, small, tinted }: IconTileProps) {
  const { picture, skip } = useFirstThatLoads([resolveMediaUrl(image)]);
  return (
    <View style={[styles.tile, small && styles.small, tinted && { backgroundColor: `${colors[color]}26` }]}>
      {picture ? (
        <Picture source={picture} onError={skip} />
      ) : (
        <Icon name={icon} size={small ? 20 : 22} color={colors[color]} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 42,
    height: 42,
    borderRadius: radius.md,
    backgroundColor: colors.surfaceMuted,
    overflow: 'hidden',
  },
  small: { width: 36, height: 36, borderRadius: radius.sm },
});
