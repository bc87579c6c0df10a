import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { type PlayerProfile } from '@/core/api/records/player';
import { Card } from '@/ui/card/Card';
import { ProfileAvatar } from '@/ui/card/ProfileAvatar';
import { Tag, type TagTone } from '@/ui/card/Tag';
import { PieceBoundary } from '@/ui/loading/PieceBoundary';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

type PlayerCardProps = {
  player: Pick<PlayerProfile, 'id' | 'full_name'> & Partial<Pick<PlayerProfile, 'profile_image_url'>>;
  /** Below the name, shown in capitals. */
  line: string;
  /** In the upper right corner: the player's part, or answer. */
  badge?: { label: string; tone: TagTone };
  isCaptain?: boolean;
  /** At the end of the row: what can be done about the player. */
  children?: ReactNode;
};

/** Someone who is to enter a tournament. */
export const PlayerCard = ({ player, line, badge, isCaptain, children }: PlayerCardProps) => (
  <PieceBoundary>
    <Card style={styles.card}>
      {badge && (
        <View style={styles.badge}>
          <Tag tone={badge.tone}>{badge.label}</Tag>
        </View>
      )}
      <View style={styles.row}>
        <ProfileAvatar
          size={42}
          name={player.full_name}
          playerId={player.id}
          profileImageUrl={player.profile_image_url}
          containerStyle={isCaptain && styles.captain}
        />
        <View style={styles.texts}>
          <Text look="cardTitle">{player.full_name}</Text>
          <Text look="caption" style={styles.line}>
            {line}
          </Text>
        </View>
        {children}
      </View>
    </Card>
  </PieceBoundary>
);

const styles = StyleSheet.create({
  card: { gap: spacing.xs, padding: spacing.md },
  // Nearer to the corner than the row below.
  badge: { alignItems: 'flex-end', marginTop: -spacing.xs, marginRight: -spacing.xs },
  // On a small phone, what can be done stands below the name.
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: spacing.md,
    minHeight: 44,
  },
  captain: { borderWidth: 2, borderColor: colors.lime },
  texts: { flex: 1, minWidth: 124, gap: 2 },
  line: { textTransform: 'uppercase' },
});
