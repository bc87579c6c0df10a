import { StyleSheet, View } from 'react-native';

import { resolveMediaUrl } from '@/core/config';
import { titleCase } from '@/core/format';
import { getSportIcon } from '@/tournaments/shared/getSportIcon';
import { StatusTag } from '@/tournaments/shared/StatusTag';
import { getPlayerTournamentDisplayStatus } from '@/tournaments/shared/tournamentStatus';
import { entryFee, formatDateRange } from '@/tournaments/shared/tournamentTexts';
import { Button } from '@/ui/button/Button';
import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { Card } from '@/ui/card/Card';
import { Tag } from '@/ui/card/Tag';
import { getKevrandoImageSource } from '@/ui/picture/brandImages';
import { Picture } from '@/ui/picture/Picture';
import { Icon, type IconName } from '@/ui/text/Icon';
import { LabelText } from '@/ui/text/LabelText';
import { Text, type TextProps } from '@/ui/text/Text';
import { colors, radius, spacing } from '@/ui/theme/theme';

import { getParticipationLabel, getTournamentCardActionLabel, getTournamentTiming } from './cardTexts';
import { type EventItem } from './eventList';

type TournamentCardProps = EventItem & {
  now: Date;
  onPress: () => void;
  /** The button leads to the player's own entry, if there is one. */
  onAction: () => void;
};

export function TournamentCard({ tournament, participation, now, onPress, onAction }: TournamentCardProps) {
  const status = getPlayerTournamentDisplayStatus(tournament, now);
  const isOpen = status.id === 'registration_open';
  const timing = getTournamentTiming(tournament, status, now);
  return (
    <Card style={styles.card}>
      <DimmingPressable onPress={onPress}>
        <View style={styles.cover}>
          <Picture source={getKevrandoImageSource(resolveMediaUrl(tournament.cover_image_url))} />
          <View style={[StyleSheet.absoluteFill, styles.shade]} />
          <View style={styles.badges}>
            <StatusTag status={status} />
            {participation && (
              <Tag
                tone={participation === 'registered' ? 'lime' : 'due'}
                icon={participation === 'registered' ? 'check' : 'progress-clock'}
              >
                {getParticipationLabel(participation)}
              </Tag>
            )}
          </View>
          <View style={styles.sport}>
            <Tag tone="glass">{titleCase(tournament.sport_type)}</Tag>
          </View>
        </View>
        <View style={styles.body}>
          <Text numberOfLines={2} look="sectionTitle">
            {tournament.name}
          </Text>
          <Line icon={getSportIcon(tournament.sport_type)}>{titleCase(tournament.tournament_type)}</Line>
          <Line icon="calendar-blank-outline">
            {`Match: ${formatDateRange(tournament.start_date, tournament.end_date)}`}
          </Line>
          <Line icon={timing.icon} color={timing.color}>
            {timing.label}
          </Line>
          <Line icon="map-marker-outline">{tournament.venue}</Line>
        </View>
      </DimmingPressable>
      <View style={styles.foot}>
        <DimmingPressable hitSlop={spacing.md} onPress={onPress} style={styles.fee}>
          <LabelText color="muted">Entry fee</LabelText>
          <Text numberOfLines={1} look="sectionTitle" color="lime">
            {entryFee(tournament)}
          </Text>
        </DimmingPressable>
        <Button small tone={isOpen && !participation ? 'lime' : 'outline'} onPress={onAction}>
          {getTournamentCardActionLabel(participation, isOpen)}
        </Button>
      </View>
    </Card>
  );
}

type LineProps = { icon: IconName; color?: NonNullable<TextProps['color']>; children: string };

const Line = ({ icon, color = 'textSoft', children }: LineProps) => (
  <View style={styles.line}>
    <Icon name={icon} size={17} color={colors[color]} />
    <Text numberOfLines={2} look="cardText" color={color} style={styles.text}>
      {children}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  card: { gap: 0, padding: 0, borderRadius: radius.md },
  cover: { height: 188, backgroundColor: colors.surfaceSoft },
  shade: { backgroundColor: '#0104031F' },
  badges: {
    position: 'absolute',
    top: spacing.md,
    left: spacing.md,
    right: spacing.md,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    alignItems: 'flex-start',
    gap: spacing.sm,
  },
  sport: { position: 'absolute', left: spacing.md, bottom: spacing.md },
  body: { gap: spacing.sm, padding: spacing.lg, paddingBottom: spacing.md },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  text: { flex: 1 },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    marginHorizontal: spacing.lg,
    paddingVertical: spacing.md,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.border,
  },
  fee: { flex: 1, gap: spacing.xs },
});
