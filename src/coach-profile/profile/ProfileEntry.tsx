import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { type Route } from '@/core/navigation/routes';
import { IconButton } from '@/ui/button/IconButton';
import { IconTile } from '@/ui/card/IconTile';
import { type IconName } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

type ProfileEntryProps = {
  icon: IconName;
  title: string;
  subtitle?: string | null;
  /** The most that each of both takes. */
  lines?: number;
  /** Where it is changed, if it can be. */
  editor?: Route;
  /** A line parts it from the one above. */
  isDivided?: boolean;
  /** What else there is to say of it. */
  children?: ReactNode;
};

/** Something in a list of the profile, or what stands there in place of it. */
export const ProfileEntry = ({ icon, title, subtitle, lines, editor, isDivided, children }: ProfileEntryProps) => (
  <View style={[styles.entry, isDivided && styles.divided]}>
    <IconTile icon={icon} />
    <View style={styles.content}>
      <View style={styles.head}>
        <View style={styles.texts}>
          <Text look="cardTitle" numberOfLines={lines}>
            {title}
          </Text>
          {subtitle ? (
            <Text look="cardText" numberOfLines={lines}>
              {subtitle}
            </Text>
          ) : null}
        </View>
        {editor && <IconButton icon="pencil-outline" size={20} label={`Edit ${title}`} href={editor} />}
      </View>
      {children}
    </View>
  </View>
);

const styles = StyleSheet.create({
  entry: { flexDirection: 'row', gap: spacing.md },
  divided: { paddingTop: spacing.lg, borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.border },
  content: { flex: 1, gap: spacing.sm },
  head: { flexDirection: 'row', gap: spacing.sm, minHeight: 44 },
  texts: { flex: 1, justifyContent: 'center', gap: 2 },
});
