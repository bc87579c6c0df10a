import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { type Route } from '@/core/navigation/routes';
import { IconButton } from '@/ui/button/IconButton';
import { IconTile } from '@/ui/card/IconTile';
import { type IconName } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

type ProfileRowProps = {
  icon: IconName;
  /** What the text is, in small letters above it. */
  label?: string;
  title?: string;
  subtitle?: string | null;
  children?: ReactNode;
  /** Where it is changed, if it can be. */
  editor?: Route;
  /** A line leads down to the icon of the next row. */
  isLinked?: boolean;
};

/** One thing that a coach has done, holds or can be reached by. */
export const ProfileRow = ({ icon, label, title, subtitle, children, editor, isLinked }: ProfileRowProps) => (
  <View style={styles.row}>
    <View style={styles.rail}>
      <IconTile icon={icon} />
      {isLinked && <View style={styles.link} />}
    </View>
    <View style={[styles.texts, isLinked && styles.beforeNext]}>
      <View style={styles.head}>
        <View style={styles.names}>
          {label && <Text look="caption">{label}</Text>}
          {title && <Text look="value">{title}</Text>}
          {subtitle && <Text look="cardText">{subtitle}</Text>}
        </View>
        {editor && <IconButton icon="pencil-outline" size={20} label={`Edit ${title}`} href={editor} />}
      </View>
      {children}
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.md },
  rail: { alignItems: 'center' },
  link: { flex: 1, width: StyleSheet.hairlineWidth, backgroundColor: colors.muted },
  texts: { flex: 1, justifyContent: 'center', gap: spacing.xs, minHeight: 42 },
  head: { flexDirection: 'row', gap: spacing.sm },
  names: { flex: 1, justifyContent: 'center', gap: 2 },
  beforeNext: { paddingBottom: spacing.lg },
});
