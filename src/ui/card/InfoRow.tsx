import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { type Route } from '@/core/navigation/routes';
import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { usePress } from '@/ui/button/usePress';
import { Icon, type IconName } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { IconTile } from './IconTile';

type InfoRowProps = { label: string; value: string; color?: keyof typeof colors };

/** One fact of a card, below a thin line: its name at the left, its value at the right. */
export const InfoRow = ({ label, value, color }: InfoRowProps) => (
  <View style={styles.row}>{factOf(label, value, color)}</View>
);

/** One beside its icon: the value stands below its name, and has room for a mail address. */
export const IconInfo = ({ icon, label, value }: { icon: IconName; label: string; value: string }) => (
  <View style={[styles.row, styles.besideIcon]}>
    <IconTile icon={icon} />
    <View style={styles.texts}>
      <Text look="caption">{label}</Text>
      <Text look="value">{value}</Text>
    </View>
  </View>
);

/** One that leads to where another value is chosen. */
export const InfoLink = ({ label, value, href }: InfoRowProps & { href: Route }) => (
  <DimmingPressable role="link" onPress={usePress({ href })} style={[styles.row, styles.link]}>
    {factOf(label, value)}
    <Icon name="chevron-right" size={20} color={colors.lime} />
  </DimmingPressable>
);

/** The facts that a card ends with: it has room of its own below the last one. */
export const InfoList = ({ children }: { children: ReactNode }) => <View style={styles.list}>{children}</View>;

const factOf = (label: string, value: string, color?: keyof typeof colors) => (
  <>
    <Text look="cardText" color="muted" style={styles.label}>
      {label}
    </Text>
    <Text look="value" color={color} style={styles.value}>
      {value}
    </Text>
  </>
);

const styles = StyleSheet.create({
  list: { marginBottom: -spacing.md },
  row: {
    flexDirection: 'row',
    gap: spacing.lg,
    paddingVertical: spacing.md,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.border,
  },
  link: { gap: spacing.sm },
  besideIcon: { alignItems: 'center', gap: spacing.md },
  texts: { flex: 1 },
  // A long one leaves half of the row to its value.
  label: { maxWidth: '50%' },
  // Breaks a mail address that is longer than its line.
  value: { flex: 1, minWidth: 0, textAlign: 'right' },
});
