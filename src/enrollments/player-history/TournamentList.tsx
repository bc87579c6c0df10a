import { type TournamentHistoryItem } from '@/core/api/records/playerHistory';
import { titleCase } from '@/core/format';
import { dayText } from '@/enrollments/shared/planDates';
import { sportIcon, sportText } from '@/enrollments/shared/sportTexts';
import { StatusLine } from '@/enrollments/shared/StatusLine';
import { Card } from '@/ui/card/Card';
import { IconTile } from '@/ui/card/IconTile';
import { ItemRow } from '@/ui/card/ItemRow';
import { StateCard } from '@/ui/loading/StateCard';
import { CountedTitle } from '@/ui/text/CountedTitle';
import { IconText } from '@/ui/text/IconText';
import { Text } from '@/ui/text/Text';

export const TournamentList = ({ tournaments }: { tournaments: TournamentHistoryItem[] }) => (
  <>
    <CountedTitle count={tournaments.length}>Tournament history</CountedTitle>
    {tournaments.length === 0 && (
      <StateCard
        icon="trophy-outline"
        title="No tournament history"
        body="Tournament registrations for this academy will appear here."
      />
    )}
    {tournaments.map((tournament) => (
      <Card key={tournament.tournament_registration_id}>
        <ItemRow
          lead={<IconTile icon="trophy-outline" />}
          title={tournament.tournament_name}
          note={
            <>
              <IconText icon={sportIcon(tournament.sport_type)} look="caption">
                {sportText(tournament.sport_type)}
              </IconText>
              <Text look="caption">{datesOf(tournament)}</Text>
              <StatusLine>{titleCase(tournament.status)}</StatusLine>
            </>
          }
        />
      </Card>
    ))}
  </>
);

const datesOf = ({ start_date, end_date }: TournamentHistoryItem) =>
  start_date === end_date ? dayText(start_date) : `${dayText(start_date)} - ${dayText(end_date)}`;
