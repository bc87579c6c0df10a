import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon, type IconName } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, radius, spacing } from '@/ui/theme/theme';

type ProfileRowProps = {
  icon: IconName;
  /** What the text is, in small letters above it. */
  label?: string;
  title?: string;
  children?: ReactNode;
  /** A line leads down to the icon of the next row. */
  isLinked?: boolean;
};

/** One thing that a coach has done, holds or can be reached by. */
export const ProfileRow = ({ icon, label, title, children, isLinked }: ProfileRowProps) => (
  <View style={styles.row}>
    <View style={styles.rail}>
      <View style={styles.tile}>
        <Icon name={icon} size={20} color={colors.lime} />
      </View>
      {isLinked && <View style={styles.link} />}
    </View>
    <View style={[styles.texts, isLinked && styles.beforeNext]}>
      {label && <Text look="caption">{label}</Text>}
      {title && <Text look="value">{title}</Text>}
      {children}
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.md },
  rail: { alignItems: 'center' },
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 38,
    height: 38,
    borderRadius: radius.sm,
    backgroundColor: colors.surfaceMuted,
  },
  link: { flex: 1, width: StyleSheet.hairlineWidth, backgroundColor: colors.muted },
  texts: { flex: 1, justifyContent: 'center', gap: 2, minHeight: 38 },
  beforeNext: { paddingBottom: spacing.lg },
});
