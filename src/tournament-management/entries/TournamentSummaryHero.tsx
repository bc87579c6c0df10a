/*
 * Sums up one tournament in a card: its status and sport, name, venue, dates, and how many entries
 * are confirmed and pending. The two counts are handed in ready-made, while the status is worked
 * out here from the tournament and the current time. Venue and dates are left out when their text
 * is empty.
 */
import { StyleSheet, View } from 'react-native';

import { type ManageableTournament } from '@/core/api/records/tournament';
import { useTime } from '@/core/data/useTime';
import { titleCase } from '@/core/format';
import { formatPeriod } from '@/tournament-management/shared/formatPeriod';
import { StatusTag } from '@/tournaments/shared/StatusTag';
import { Card } from '@/ui/card/Card';
import { Tag } from '@/ui/card/Tag';
import { Notice } from '@/ui/form/Notice';
import { HeadingText } from '@/ui/text/HeadingText';
import { Icon } from '@/ui/text/Icon';
import { LabelText } from '@/ui/text/LabelText';
import { Text, type TextProps } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { getTournamentDisplayStatus } from './managedEntries';

type TournamentSummaryHeroProps = { tournament: ManageableTournament; confirmed: number; pending: number };

/** How far the registration for a tournament has come. */
export function TournamentSummaryHero({ tournament, confirmed, pending }: TournamentSummaryHeroProps) {
  const { name, venue, sport_type, status, start_date, end_date, capacity } = tournament;
  // The shown status depends on the clock as well as on the record: a published tournament goes
  // from upcoming to open to closed without its status field changing.
  const now = useTime();
  const period = formatPeriod(start_date, end_date, 'D MMM YYYY', ' – ');
  // A capacity turns the confirmed figure into a fraction, so 5 confirmed with room for 16 reads
  // "5 / 16"; with a capacity of null or 0 it reads just "5". The count is not capped, so it can
  // be larger than the capacity. The draft notice looks at the raw status field, not at the
  // display status in the tag.
  return (
    <Card style={styles.hero}>
      <View style={styles.tags}>
        <StatusTag status={getTournamentDisplayStatus(tournament, now)} />
        <Tag icon="trophy-outline">{titleCase(sport_type)}</Tag>
      </View>
      <HeadingText style={styles.centred}>{name}</HeadingText>
      {venue !== '' && (
        <Text numberOfLines={2} look="cardText" style={styles.centred}>
          {`– ${venue} –`}
        </Text>
      )}
      {period !== '' && (
        <View style={styles.period}>
          <Icon name="calendar-month-outline" size={17} color={colors.lime} />
          <Text look="cardText">{period}</Text>
        </View>
      )}
      <View style={styles.metrics}>
        <Metric label="CONFIRMED" value={capacity ? `${confirmed} / ${capacity}` : `${confirmed}`} />
        <Metric label="PENDING" value={`${pending}`} color={pending > 0 ? 'warning' : 'text'} />
      </View>
      {status === 'draft' && <Notice icon="lock-outline">Private draft · publish to accept entries</Notice>}
    </Card>
  );
}

type MetricProps = { label: string; value: string; color?: TextProps['color'] };

/**
 * The metrics row stretches across the card although the card centres its children, and flex: 1
 * gives each Metric half of it. Otherwise the two figures would shrink to the width of their text.
 */
const Metric = ({ label, value, color }: MetricProps) => (
  <View style={styles.metric}>
    <Text look="figure" color={color}>
      {value}
    </Text>
    <LabelText color="muted">{label}</LabelText>
  </View>
);

const styles = StyleSheet.create({
  hero: { alignItems: 'center', gap: spacing.md },
  tags: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: spacing.sm },
  centred: { textAlign: 'center' },
  period: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  metrics: { flexDirection: 'row', alignSelf: 'stretch' },
  metric: { flex: 1, alignItems: 'center', gap: spacing.xs },
});
