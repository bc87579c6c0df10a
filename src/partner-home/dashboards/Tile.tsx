import { type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { type Route } from '@/core/navigation/routes';
import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { usePress } from '@/ui/button/usePress';
import { Card } from '@/ui/card/Card';
import { spacing } from '@/ui/theme/theme';

/** Tiles stand two to a row; a last one alone takes all of it. */
export const TileGrid = ({ children }: { children: ReactNode }) => <View style={styles.grid}>{children}</View>;

export const Tile = ({ children }: { children: ReactNode }) => (
  <View style={styles.place}>
    <Card style={styles.tile}>{children}</Card>
  </View>
);

type TileLinkProps = { href: Route; style?: StyleProp<ViewStyle>; children: ReactNode };

/** The whole tile is one button. */
export const TileLink = ({ href, style, children }: TileLinkProps) => (
  <DimmingPressable onPress={usePress({ href })} style={styles.place}>
    <Card style={[styles.tile, style]}>{children}</Card>
  </DimmingPressable>
);

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.md },
  place: { flexGrow: 1, flexBasis: '40%', minWidth: 0 },
  tile: { flexGrow: 1, gap: spacing.sm, padding: spacing.md },
});
