import { StyleSheet, View } from 'react-native';

import { type Tournament } from '@/core/api/records/tournament';
import { formatDate } from '@/core/calendar';
import { titleCase } from '@/core/format';
import { Fact } from '@/tournaments/shared/Fact';
import { isForTeams, squadLimitsOf } from '@/tournaments/shared/roster';
import { RosterRow } from '@/tournaments/shared/RosterRow';
import { TextButton } from '@/ui/button/TextButton';
import { InfoList, InfoRow } from '@/ui/card/InfoRow';
import { SectionCard } from '@/ui/card/SectionCard';
import { Tag } from '@/ui/card/Tag';
import { HeadingText } from '@/ui/text/HeadingText';
import { LabelText } from '@/ui/text/LabelText';
import { spacing } from '@/ui/theme/theme';

import { getEntryDetails, type ShownPlayer } from './entryReview';

type EntrySummaryProps = {
  tournament: Tournament;
  roster: ShownPlayer[];
  teamName: string;
  /** What the organiser has asked for. */
  details?: Record<string, unknown>;
  onEdit: () => void;
};

/** What the player enters, with whom, and what they have told the organiser. */
export function EntrySummary({ tournament, roster, teamName, details = {}, onEdit }: EntrySummaryProps) {
  const { name, sport_type, tournament_type, start_date, end_date, venue } = tournament;
  const answers = getEntryDetails(details);
  const day = (date: string) => formatDate(date, 'MMM D, YYYY');
  const edit = (what: string) => (
    <TextButton icon="pencil-outline" aria-label={`Edit ${what}`} onPress={onEdit}>
      EDIT
    </TextButton>
  );
  return (
    <>
      <SectionCard icon="trophy-outline" title="Tournament Info">
        <Fact icon="flag-checkered" label="EVENT">
          {name}
        </Fact>
        <Fact icon="shape-outline" label="CATEGORY">
          <Tag tone="accent">{`${titleCase(sport_type)} - ${titleCase(tournament_type)}`}</Tag>
        </Fact>
        <Fact icon="calendar-blank-outline" label="DATE & TIME">
          {`${day(start_date)} - ${day(end_date)}`}
        </Fact>
        <Fact icon="map-marker-outline" label="LOCATION">
          {venue}
        </Fact>
      </SectionCard>
      <SectionCard icon="account-group-outline" title="Player/Team Details" action={edit('players')}>
        {isForTeams(tournament) && (
          <View style={styles.team}>
            <LabelText color="muted">TEAM NAME</LabelText>
            <HeadingText>{teamName}</HeadingText>
          </View>
        )}
        <LabelText color="muted">{`ROSTER (${roster.length}/${squadLimitsOf(tournament).most})`}</LabelText>
        {roster.map((player, index) => (
          <RosterRow
            key={player.player_id}
            player={player}
            facts={[index === 0 ? 'Captain (Captain)' : 'Player', titleCase(player.player_gender ?? '')]}
          />
        ))}
      </SectionCard>
      {answers.length > 0 && (
        <SectionCard icon="clipboard-list-outline" title="Entry Details" action={edit('entry details')}>
          <InfoList>
            {answers.map(({ label, value }, index) => (
              <InfoRow key={index} label={label.toUpperCase()} value={value} />
            ))}
          </InfoList>
        </SectionCard>
      )}
    </>
  );
}

const styles = StyleSheet.create({ team: { gap: spacing.xs } });
