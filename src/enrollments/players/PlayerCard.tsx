import { StyleSheet, View } from 'react-native';

import { formatDate } from '@/core/calendar';
import { type Route } from '@/core/navigation/routes';
import { PlayerName } from '@/enrollments/shared/PlayerName';
import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { usePress } from '@/ui/button/usePress';
import { Card } from '@/ui/card/Card';
import { ItemRow } from '@/ui/card/ItemRow';
import { ProfileAvatar } from '@/ui/card/ProfileAvatar';
import { Tag } from '@/ui/card/Tag';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { type AcademyPlayerItem, sourceText, statusBadge } from './playerItems';

type PlayerCardProps = { player: AcademyPlayerItem; today: string; history: Route };

export function PlayerCard({ player, today, history }: PlayerCardProps) {
  const { name, isMinor, profileImageUrl, primaryEnrollment } = player;
  const { label, tone } = statusBadge(primaryEnrollment, today);
  const { end_date } = primaryEnrollment;
  return (
    <Card style={styles.card}>
      <View style={styles.player}>
        <ItemRow
          lead={
            <ProfileAvatar
              name={name}
              nameless="KV"
              profileImageUrl={profileImageUrl}
              containerStyle={isMinor && styles.minor}
            />
          }
          title={<PlayerName name={name} isMinor={isMinor} />}
          note={
            <>
              <View style={styles.line}>
                <Icon name={isMinor ? 'human-child' : 'school-outline'} size={14} color={colors.muted} />
                <Text look="caption" numberOfLines={1} style={styles.source}>
                  {sourceText(player)}
                </Text>
                <Tag tone={tone}>{label}</Tag>
              </View>
              {end_date && <Text look="caption">{`Plan valid until ${formatDate(end_date, 'DD MMM YYYY')}`}</Text>}
            </>
          }
        />
      </View>
      <DimmingPressable
        aria-label={`View ${name}'s academy history`}
        onPress={usePress({ href: history })}
        style={styles.history}
      >
        <Icon name="history" size={18} color={colors.lime} />
        <Text look="action" style={styles.action}>
          View history
        </Text>
        <Icon name="chevron-right" size={20} color={colors.muted} />
      </DimmingPressable>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 0, padding: 0 },
  player: { padding: spacing.md },
  minor: { borderWidth: 1.5, borderColor: '#E88FA8' },
  line: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', gap: spacing.sm },
  source: { flex: 1 },
  history: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    minHeight: 44,
    paddingHorizontal: spacing.md,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.border,
  },
  action: { flex: 1 },
});
