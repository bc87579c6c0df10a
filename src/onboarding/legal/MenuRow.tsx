/*
 * Draws one pressable row of a menu: an icon in a box, a title over a subtitle, and a chevron. The
 * row knows nothing of its neighbours, so whoever lists the rows must say which is the last.
 */
import { StyleSheet, View } from 'react-native';

import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { Icon, type IconName } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, radius, spacing } from '@/ui/theme/theme';

type MenuRowProps = {
  icon: IconName;
  title: string;
  subtitle: string;
  onPress: () => void;
  /** Has no line below it. */
  isLast?: boolean;
};

/**
 * The dividing line is the default: without isLast a row has one, even when it stands alone.
 */
export const MenuRow = ({ icon, title, subtitle, onPress, isLast }: MenuRowProps) => (
  <DimmingPressable onPress={onPress} style={[styles.row, !isLast && styles.divided]}>
    <View style={styles.box}>
      <Icon name={icon} size={22} color={colors.lime} />
    </View>
    <View style={styles.texts}>
      <Text look="cardTitle">{title}</Text>
      <Text look="caption">{subtitle}</Text>
    </View>
    <Icon name="chevron-right" size={22} color={colors.muted} />
  </DimmingPressable>
);

/**
 * The texts take the width left over, which keeps the chevron at the right edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.lg },
  divided: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.border },
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 42,
    height: 42,
    borderRadius: radius.md,
    backgroundColor: colors.surfaceMuted,
  },
  texts: { flex: 1, gap: 2 },
});
