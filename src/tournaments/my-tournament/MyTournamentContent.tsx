import { type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { useTime } from '@/core/data/useTime';
import { titleCase } from '@/core/format';
import { Fact } from '@/tournaments/shared/Fact';
import { getSportIcon } from '@/tournaments/shared/getSportIcon';
import { buildRoster, lacksPlayers, squadLimitsOf } from '@/tournaments/shared/roster';
import { RosterRow } from '@/tournaments/shared/RosterRow';
import { formatDateRange } from '@/tournaments/shared/tournamentTexts';
import { Button } from '@/ui/button/Button';
import { Card } from '@/ui/card/Card';
import { SectionCard } from '@/ui/card/SectionCard';
import { Tag, type TagTone } from '@/ui/card/Tag';
import { Notice } from '@/ui/form/Notice';
import { HeadingText } from '@/ui/text/HeadingText';
import { Icon } from '@/ui/text/Icon';
import { LabelText } from '@/ui/text/LabelText';
import { colors, radius, spacing } from '@/ui/theme/theme';

import { type EntryStatus, getEntryStatus, getNextStep, getPaymentLabel, statusLabels } from './myTournament';
import { PaymentNotice } from './PaymentNotice';

const tones: Partial<Record<EntryStatus, TagTone>> = { registered: 'lime', cancelled: 'danger' };

export function MyTournamentContent(mine: ComponentProps<typeof PaymentNotice>) {
  const { tournament, entry, registration, profiles } = mine;
  const { name, sport_type, tournament_type, start_date, end_date, venue } = tournament;
  const status = getEntryStatus(mine);
  const roster = buildRoster(entry, registration, profiles);
  const next = getNextStep(mine, useTime());
  const payment = getPaymentLabel(mine);
  const isDue = ['payment_due', 'payment_taken', 'cash_approval_pending'].includes(status);

  return (
    <>
      <Card style={styles.hero}>
        <View style={styles.top}>
          <View style={styles.sport}>
            <Icon name={getSportIcon(sport_type)} size={24} color={colors.lime} />
          </View>
          <View style={styles.texts}>
            <LabelText color="muted">{`${titleCase(sport_type)} • ${titleCase(tournament_type)}`}</LabelText>
            <Tag tone={tones[status] ?? 'due'}>{statusLabels[status]}</Tag>
          </View>
        </View>
        <HeadingText>{name}</HeadingText>
        <Fact icon="calendar-blank-outline" label="Match">
          {formatDateRange(start_date, end_date === start_date ? undefined : end_date)}
        </Fact>
        <Fact icon="map-marker-outline" label="Venue">
          {venue}
        </Fact>
      </Card>
      <SectionCard icon="account-group-outline" title={entry ? 'Team Details' : 'Player Details'}>
        {entry?.team_name && <LabelText>{entry.team_name}</LabelText>}
        {roster.map((player) => (
          <RosterRow
            key={player.player_id}
            player={player}
            facts={[
              titleCase(player.role),
              titleCase(player.player_gender ?? ''),
              player.player_is_minor ? 'Minor' : undefined,
            ]}
          >
            {status !== 'cancelled' && (
              <Tag tone={player.status === 'accepted' ? 'accent' : 'warning'}>
                {player.status === 'accepted' ? 'READY' : titleCase(player.status)}
              </Tag>
            )}
          </RosterRow>
        ))}
      </SectionCard>
      <View style={styles.summary}>
        {payment !== undefined && (
          <Card style={[styles.tile, isDue && styles.due]}>
            <Fact icon="cash" label="Payment" color={isDue ? 'warning' : 'lime'}>
              {payment}
            </Fact>
          </Card>
        )}
        <Card style={styles.tile}>
          <Fact icon="account-group-outline" label="Entry">
            {`${roster.length}/${entry ? squadLimitsOf(tournament).most : 1} Players`}
          </Fact>
        </Card>
      </View>
      <PaymentNotice {...mine} />
      {next && entry?.status === 'registered' && lacksPlayers(tournament, entry) && (
        <Notice tone="warning">A player has left your team. Ask somebody else before play begins.</Notice>
      )}
      {next && (
        <Button icon="arrow-right" href={next.route}>
          {next.label}
        </Button>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  hero: { gap: spacing.md },
  top: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  sport: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 46,
    height: 46,
    borderRadius: radius.md,
    backgroundColor: colors.limeMuted,
  },
  texts: { flex: 1, alignItems: 'flex-start', gap: spacing.xs },
  summary: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.md },
  tile: { flexGrow: 1, flexBasis: 140 },
  due: { borderColor: '#FFCA5C73' },
});
