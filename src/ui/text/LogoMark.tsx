/*
 * Draws the logo centred in a square tile; its corners and picture grow with `size`.
 */
import { StyleSheet, View } from 'react-native';

import { LOGO_SOURCE } from '@/ui/picture/brandImages';
import { Picture } from '@/ui/picture/Picture';
import { colors } from '@/ui/theme/theme';

type LogoMarkProps = {
  /** Of the square tile. */
  size?: number;
  /**
   * Adds border, ground and shadow; without it the tile keeps its size.
   */
  framed?: boolean;
};

export function LogoMark({ size = 68, framed = true }: LogoMarkProps) {
  // At 68 the corners round by 16.32 and the picture measures 48.96, which leaves 9.52 on each
  // side.
  const tile = { width: size, height: size, borderRadius: size * 0.24 };
  return (
    <View style={[styles.tile, tile, framed && styles.framed]}>
      <Picture alt="Kevrando" source={LOGO_SOURCE} style={{ width: size * 0.72, height: size * 0.72 }} />
    </View>
  );
}

const styles = StyleSheet.create({
  tile: { alignItems: 'center', justifyContent: 'center' },
  framed: {
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.border,
    backgroundColor: colors.surface,
    boxShadow: '0 12px 18px #03060440',
  },
});
